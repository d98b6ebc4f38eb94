namespace Components.LevelUp;

public sealed class LevelUpPopupView(Label levelCaption, RewardRow rewards, RequestAnimatedButton collectButton, LevelUpAnimation levelUpAnimation) : Component
{
    private int _level;

    /// <summary>What the level has opened, under its heading.</summary>
    public required Node Openings { get; init; }
    public required Node Opened { get; init; }

    /// <summary>Rearranges the popup for them; many levels open nothing.</summary>
    public required Action MakeRoom { get; init; }

    public PushButton Collect => collectButton.Button;

    public RequestAnimatedButton.ButtonStates CollectButtonState
    {
        get => collectButton.State;
        set => collectButton.State = value;
    }

    public void Setup(int level, IReadOnlyList<IReward> gifts, IReadOnlyList<Opening> openings)
    {
        _level = level;
        Opened.Active = openings.Count > 0;
        if (openings.Count > 0)
            MakeRoom();
        const float step = OpeningView.Width + OpeningView.Gap;
        foreach (var (index, opening) in openings.Index())
            Openings.Child("Opening").Centre(OpeningView.Width, OpeningView.Height, (index - (openings.Count - 1) / 2f) * step).Add(new OpeningView(opening));
        Openings.Scale = new Vector2(Math.Min(1, Openings.Size.X / (openings.Count * step - OpeningView.Gap)));
        rewards.Setup(gifts);
        levelUpAnimation.Prepare();
    }

    /// <summary>The star comes with the old number; the new one stands there when it hits its place.</summary>
    public Timeline PlayShowAnimation()
    {
        levelCaption.Number(_level - 1);
        return levelUpAnimation.PlayShowAnimation().Call(LevelUpAnimation.Hits, () => levelCaption.Number(_level));
    }
}
