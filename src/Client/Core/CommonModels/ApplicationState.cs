namespace Core;

/// <summary>What all screens know of the choice at the tables. The values are those of <c>SelectedGameType</c>, which is cast to it.</summary>
public enum SelectedGameModeType { None = -1, Risk = 0, Duel = 1 }

/// <summary>What many features must know at once about the run of the client. Nothing of it is kept between runs.</summary>
public sealed class ApplicationState
{
    private static readonly PerGame<ApplicationState?> _instance = new(_ => null);

    private readonly Live<string?> _assets = new();
    private readonly Live<bool> _isWaitingForFriend = new();
    private readonly Subject<Unit> _remoteAssetsSet = new();
    private bool _didSetRemoteAssets;

    public ApplicationState() => Instance = this;

    /// <summary>The running client's, for code that the container doesn't build.</summary>
    public static ApplicationState Instance
    {
        get => _instance.Value ?? throw new InvalidOperationException("There is no application state before the root scene is loaded.");
        set => _instance.Value = value;
    }

    /// <summary>A match is being played.</summary>
    public bool IsGameRunning { get; set; }

    /// <summary>The match is the scripted first one.</summary>
    public bool IsTutorialGame { get; set; }

    /// <summary>A tutorial leads the player; popups wait meanwhile.</summary>
    public bool IsTutorialRunning { get; set; }

    /// <summary>The player sits in a private room until the invited friend comes.</summary>
    public bool IsWaitingForFriend
    {
        get => _isWaitingForFriend.Value;
        set => _isWaitingForFriend.Value = value;
    }

    public ILive<bool> IsWaitingForFriendReactive => _isWaitingForFriend;

    /// <summary>Buttons and chests of the lobby ignore taps.</summary>
    public bool LobbyInputBlocked { get; set; }

    /// <summary>The lobby is showing its waiting popups, one after the other.</summary>
    public bool LobbyQueuedEventsRunning { get; set; }

    /// <summary>One of them is shown, or about to be: the player is to press that, and nothing that comes over it.</summary>
    public bool IsLobbyPopupOpen { get; set; }

    /// <summary>The tab chosen where matches are created.</summary>
    public SelectedGameModeType SelectedGameMode { get; set; }

    /// <summary>With which tab the tables open the next time.</summary>
    public SelectedGameModeType TablesOpenAt { get; set; } = SelectedGameModeType.Duel;

    /// <summary>The address of the remote assets is known and in use. Setting it lets everybody go on who waits for that.</summary>
    public bool DidSetRemoteAssets
    {
        get => _didSetRemoteAssets;
        set
        {
            _didSetRemoteAssets = value;
            if (value)
                _remoteAssetsSet.OnNext(Unit.Default);
        }
    }

    /// <summary>The address of the remote assets. Every assignment is told, an equal one too.</summary>
    public string? Assets
    {
        get => _assets.Value;
        set
        {
            if (_assets.Value == value)
                _assets.Tell();
            else
                _assets.Value = value;
        }
    }

    public ILive<string?> AssetsReactive => _assets;
    public Observable<Unit> OnRemoteAssetsSet => _remoteAssetsSet;

    /// <summary>Ends when remote assets can be loaded.</summary>
    public Task WaitForInitialization(CancellationToken token) =>
        _didSetRemoteAssets ? Task.CompletedTask : _remoteAssetsSet.FirstAsync(token);
}
