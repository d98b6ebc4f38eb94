namespace Components.Common;

public interface IAvatarWithFrameView
{
    void SetAvatar(string? address);
    void SetLeague(int leagueId);

    /// <summary>Shown from 1 on.</summary>
    void SetLeagueRank(int rank);
}

/// <summary>A player's picture in the frame of his league, with his rank. The node's width is its size.</summary>
public sealed class AvatarWithFrameView : Component, IAvatarWithFrameView
{
    private ILeagueViewConfigsProvider _leagues = null!;
    private IAvatarLoader _avatars = null!;
    private string? _address;

    /// <summary>Its looks.</summary>
    public AvatarFrame Frame { get; private set; } = null!;

    [Inject]
    public void Initialize(ILeagueViewConfigsProvider leagues, IAvatarLoader avatars) => (_leagues, _avatars) = (leagues, avatars);

    public void SetAvatar(string? address)
    {
        _address = address;
        _avatars.Load(address, picture =>
        {
            if (_address == address)
                SetAvatar(picture);
        }, savePersistently: false, BuiltInAvatar.Round);
    }

    /// <summary>Without a picture the frame is empty.</summary>
    public void SetAvatar(Sprite? picture)
    {
        Frame.Picture.Sprite = picture;
        Frame.Picture.Node.Active = picture != null;
    }

    /// <summary>A player without a league wears a plain ring.</summary>
    public void SetLeague(int leagueId) => Frame.League = _leagues.GetConfig(leagueId)?.Frame;

    public void SetLeagueRank(int rank) => Frame.RankNumber = rank;

    protected override void Joined() => Frame = Node.Get<AvatarFrame>() ?? Node.Add<AvatarFrame>();
}
