using Assets.Sounds;

return args switch
{
    ["sounds", var output, .. var recipes] => SoundsCommand.Run(output, recipes),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("Assets sounds OUTPUT-FOLDER [RECIPE-FILE...]");
    return 2;
}
