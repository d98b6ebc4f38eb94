namespace Components.Profile;

public sealed class ProfileView
{
    /// <summary>Told with the avatar's id.</summary>
    public event Action<int>? AvatarClicked;

    public required Tabs Tabs { get; init; }
    public required TopProfileView ProfilePlayer { get; init; }
    public required VIPInfoView VIPinfo { get; init; }
    public required Node MainProfileView { get; init; }
    public required Node AvatarsView { get; init; }

    // What the player has played so far.
    public required StatisticCategoryView RiskCategory { get; init; }
    public required StatisticCategoryView DuelCategory { get; init; }
    public required StatisticCategoryView TournamentCategory { get; init; }

    /// <summary>The rows of avatars.</summary>
    public required StaticItemSizeScrollLayout Content { get; init; }

    public void ClickAvatar(int id) => AvatarClicked?.Invoke(id);

    public void Show(ProfileTabsCategory tab)
    {
        Tabs.Selected.Value = (int)tab;
        MainProfileView.Active = VIPinfo.Node.Active = tab == ProfileTabsCategory.Main;
        AvatarsView.Active = tab == ProfileTabsCategory.Avatars;
    }
}
