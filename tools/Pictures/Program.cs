using System.Diagnostics;
using Pictures;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine("Pictures FOLDER [--size 540x960] [--language Russian] [--film 0.1] [--small 11] [SCENE...]");
    Console.Error.WriteLine("Pictures FILE.webp [--language Russian] for the row of screens in README");
    return 2;
}
if (options.Scenes.Except(SceneStates.All.Select(s => s.Scene)).ToArray() is { Length: > 0 } unknown)
{
    Console.Error.WriteLine($"No states are registered for {string.Join(", ", unknown)}. There are {string.Join(", ", SceneStates.All.Select(s => s.Scene))}.");
    return 2;
}
if (Path.GetExtension(options.Folder) == ".webp")
{
    ScreenRow.Save(options);
    return 0;
}

Directory.CreateDirectory(options.Folder);
var watch = Stopwatch.StartNew();
var count = 0;
foreach (var scene in SceneStates.All.Where(s => options.Scenes.Count == 0 || options.Scenes.Contains(s.Scene)))
{
    foreach (var (name, pose) in scene.States)
    {
        using var studio = new Studio(options);
        var file = Path.Combine(options.Folder, $"{scene.Scene}-{name}");
        if (options.Film is { } pause)
            studio.Films(pause, file);
        pose(studio);
        studio.Save($"{file}.png");
        if (options.Small is { } least)
            foreach (var (text, size, path) in studio.TextsBelow(least))
                Console.WriteLine($"{scene.Scene}-{name}: {size:0.0} px '{text}' {path}");
        count++;
    }
}
Console.WriteLine($"{count} pictures in {watch.Elapsed.TotalSeconds:0.0} s");
return 0;
