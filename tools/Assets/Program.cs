using Assets.Sounds;

return args switch
{
    ["sounds", var output, .. var names] => SoundsCommand.Run(output, names),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("Assets sounds OUTPUT-FOLDER [NAME...]");
    return 2;
}
