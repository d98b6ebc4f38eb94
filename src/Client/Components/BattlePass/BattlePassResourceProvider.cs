namespace Components.BattlePass;

/// <summary>What each season has a picture or a view of, by its name behind that of the season.</summary>
public static class BattlePassResourceNamings
{
    public const string Header = "header";
    public const string Logo = "logo";
    public const string LobbyCharacter = "lobby_character";
    public const string ContentPreviewSprite = "preview_rewards";

    /// <summary>A <see cref="SeasonPreview"/>.</summary>
    public const string ContentPreview = "rewards_content_preview";

    /// <summary>A <see cref="SeasonCharacter"/>.</summary>
    public const string PreviewAnimatedCharacter = "preview_character_anim";
}

/// <summary>
/// Fetches the pictures of the season that runs, and holds them until another one begins. Screens show them when they are
/// ready, and do without them until then.
/// </summary>
public sealed class BattlePassResourceProvider(BattlePass battlePass, Clock clock) : IInitialize, IDisposable
{
    private const int MaxRetryCount = 3;
    private const double RetryDelay = 1;

    private readonly Dictionary<string, object> _resources = [];
    private readonly List<Action> _releases = [];
    private CancellationTokenSource? _loading;
    private string _seasonId = "";

    /// <summary>All of them are there.</summary>
    public Live<bool> IsReady { get; } = new();

    public void Initialize() => battlePass.LoadableBundleAddress.Subscribe(PrepareBattlePassResources);

    public void Dispose() => ReleaseResources();

    public void PrepareBattlePassResources(string seasonId)
    {
        if (seasonId == _seasonId)
            return;
        ReleaseResources();
        _seasonId = seasonId;
        if (seasonId.Length > 0)
            LoadAll(Token.Renew(ref _loading)).Detach();
    }

    /// <returns>Null as long as it isn't there.</returns>
    public T? GetResource<T>(string name) where T : class => IsReady.Value ? _resources.GetValueOrDefault(name) as T : null;

    private void ReleaseResources()
    {
        Token.End(ref _loading);
        IsReady.Value = false;
        _resources.Clear();
        _releases.ForEach(release => release());
        _releases.Clear();
    }

    private async Task LoadAll(CancellationToken token)
    {
        await ApplicationState.Instance.WaitForInitialization(token);
        var loads = await Task.WhenAll(
            Load<Sprite>(BattlePassResourceNamings.Header, token),
            Load<Sprite>(BattlePassResourceNamings.Logo, token),
            Load<Sprite>(BattlePassResourceNamings.LobbyCharacter, token),
            Load<Sprite>(BattlePassResourceNamings.ContentPreviewSprite, token),
            Load<Blueprint>(BattlePassResourceNamings.ContentPreview, token),
            Load<Blueprint>(BattlePassResourceNamings.PreviewAnimatedCharacter, token));
        IsReady.Value = Array.TrueForAll(loads, isThere => isThere);
    }

    private async Task<bool> Load<T>(string name, CancellationToken token) where T : class
    {
        for (var attempt = 1; attempt <= MaxRetryCount; attempt++)
        {
            if (attempt > 1)
                await clock.Seconds(RetryDelay, token);
            var asset = GameLoop.Current.Catalogue.Load<T>($"{_seasonId}_{name}");
            try
            {
                _resources[name] = await asset.Done.WaitAsync(token);
                _releases.Add(asset.Release);
                return true;
            }
            catch (Exception)
            {
                // The catalogue has logged why.
                asset.Release();
                token.ThrowIfCancellationRequested();
            }
        }
        return false;
    }
}
