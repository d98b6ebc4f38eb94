namespace Pictures;

internal static class KitStates
{
    public static readonly SceneStates States = new(KitSheet.Name,
        ("all", studio => studio.Opens(KitSheet.Name)));
}
