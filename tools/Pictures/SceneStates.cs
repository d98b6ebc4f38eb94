namespace Pictures;

/// <summary>The states in which a scene is drawn: what each is called, and how the client gets there.</summary>
internal sealed record SceneStates(string Scene, params IReadOnlyList<(string Name, Action<Studio> Pose)> States)
{
    /// <summary>Every scene that is built, in the order in which a player meets them.</summary>
    public static readonly IReadOnlyList<SceneStates> All =
    [
        KitStates.States,
        ViewSheet.States,
        LobbyBackgroundStates.States,
        LoginScreenStates.States,
        LobbyStates.Main,
        LobbyStates.Bars,
        LobbyStates.Languages,
        LobbyStates.Rules,
        ProfileStates.States,
        FindOpponentStates.States,
        GameStates.States,
        MatchInfoStates.States,
        GameOverStates.Duel,
        GameOverStates.Risk,
        GameOverStates.Tournament,
        GameOverStates.Ranking,
        MessageBoxStates.Reconnect,
        MessageBoxStates.Loader,
        SystemMessageStates.States,
        SignInSheetStates.States,
    ];
}
