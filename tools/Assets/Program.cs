using Assets.Pictures;
using Assets.Sounds;

switch (args)
{
    case ["pictures", var folder]:
        PictureMaker.Make("assets", folder);
        return 0;
    case ["sheet", var file, .. var names]:
        ContactSheet.Draw("assets/art", names, file);
        return 0;
    case ["sounds", "--pack", var folder, .. var names]:
        return SoundsCommand.Run(folder, pack: true, names);
    case ["sounds", var folder, .. var names]:
        return SoundsCommand.Run(folder, pack: false, names);
    default:
        Console.Error.WriteLine("""
            Run from the repository's root:
              pictures FOLDER         make the drawings in assets/art ready for the game
              sheet FILE [NAMES]      draw them side by side into a PNG; NAMES pick folders or files, "icons cups/cup-oak"
              sounds FOLDER [NAMES]   play the recipes in assets/sounds into WAV files; with --pack before FOLDER the music is
                                      as small as the game keeps it, and few other players know it
            """);
        return 2;
}
