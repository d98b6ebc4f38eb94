using System.Text.Json;

namespace Core;

// The ready-made signals here are shared and fired again and again; a listener reads them at once.

public sealed class ExitSettingsSignal;

public sealed class ShopSignal;

public sealed class HomeSignal;

public sealed class BottomBarPlaySignal;

public sealed class ConfigTopBarSignal
{
    public static readonly ConfigTopBarSignal OnlyBack = new() { BackVisible = true };
    public static readonly ConfigTopBarSignal OnlySettings = new() { MenuVisible = true };
    public static readonly ConfigTopBarSignal AllVisible = new() { BackVisible = true, MenuVisible = true };

    public bool BackVisible { get; init; }
    public bool MenuVisible { get; init; }
}

public sealed class SetTopBarSignal
{
    public enum Type { Main = 0, SubMain = 1, SubMainAddBalanceHidden = 2, Hidden = 3 }

    public static readonly SetTopBarSignal Main = new() { BarType = Type.Main };
    public static readonly SetTopBarSignal SubMain = new() { BarType = Type.SubMain };
    public static readonly SetTopBarSignal SubMainAddBalanceHidden = new() { BarType = Type.SubMainAddBalanceHidden };
    public static readonly SetTopBarSignal Hidden = new() { BarType = Type.Hidden };

    public Type BarType { get; init; }
}

public sealed class SetBottomBarSignal
{
    public enum Type { Main = 0, GameCreation = 1, PlayButton = 2, Hidden = 3, Tournament = 4, VIPLevels = 5, FriendsHub = 6, VIP = 7 }

    public static readonly SetBottomBarSignal Main = new() { BarType = Type.Main };
    public static readonly SetBottomBarSignal GameCreation = new() { BarType = Type.GameCreation };
    public static readonly SetBottomBarSignal PlayButton = new() { BarType = Type.PlayButton };
    public static readonly SetBottomBarSignal Hidden = new() { BarType = Type.Hidden };
    public static readonly SetBottomBarSignal Tournament = new() { BarType = Type.Tournament };
    public static readonly SetBottomBarSignal VIPLevels = new() { BarType = Type.VIPLevels };
    public static readonly SetBottomBarSignal Friends = new() { BarType = Type.FriendsHub };
    public static readonly SetBottomBarSignal VIP = new() { BarType = Type.VIP };

    public Type BarType { get; init; }
}

public sealed class SetBottomBarButtonSignal
{
    public enum BottomBarButton { Shop = 0, Collection = 1, Home = 2, Profile = 3, EventsHub = 4 }

    public static readonly SetBottomBarButtonSignal Shop = new() { Button = BottomBarButton.Shop };
    public static readonly SetBottomBarButtonSignal Collection = new() { Button = BottomBarButton.Collection };
    public static readonly SetBottomBarButtonSignal Home = new() { Button = BottomBarButton.Home };
    public static readonly SetBottomBarButtonSignal Profile = new() { Button = BottomBarButton.Profile };
    public static readonly SetBottomBarButtonSignal EventsHub = new() { Button = BottomBarButton.EventsHub };

    public BottomBarButton Button { get; init; }
}

public sealed class SetTournamentBarBetSignal
{
    public int Bet { get; init; }
    public int Currency { get; init; }
}

public sealed class SetVIPLevelsBarSignal
{
    public int FirstLevel { get; init; }
    public int CurrentLevel { get; init; }
    public int LastLevel { get; init; }
}

public sealed class VIPLevelsBarNavigationSignal
{
    public enum VIPLevelsBarButton { ToFirst = 0, ToPrevious = 1, ToNext = 2, ToLast = 3 }

    public static readonly VIPLevelsBarNavigationSignal ToFirst = new() { NavigationType = VIPLevelsBarButton.ToFirst };
    public static readonly VIPLevelsBarNavigationSignal ToPrevious = new() { NavigationType = VIPLevelsBarButton.ToPrevious };
    public static readonly VIPLevelsBarNavigationSignal ToNext = new() { NavigationType = VIPLevelsBarButton.ToNext };
    public static readonly VIPLevelsBarNavigationSignal ToLast = new() { NavigationType = VIPLevelsBarButton.ToLast };

    public VIPLevelsBarButton NavigationType { get; init; }
}

/// <summary>The player wants what a banner offers.</summary>
/// <param name="Params">Those of the banner.</param>
public sealed record BannerActionSignal(IReadOnlyDictionary<string, JsonElement> Params, string ActionName);
