using Components.Lobby;
using Protocol.Lobby;

namespace Components.Friends;

public sealed class FriendsPresenter(
    FriendsScreen screen, FriendsData data, LoadMoreItemsCommand loadMore, GetUserFriendsCommand getFriends, SceneTransitionController scenes, BadgesInfo badges, Signals signals, Clock clock)
    : DisposablePresenter, IInitialize
{
    /// <summary>Friends come, go and begin to play while the player looks on.</summary>
    private const double SecondsBetweenLooks = 10;

    public void Initialize()
    {
        screen.Tabs.Selected.Subscribe(tab => data.Category.Value = (FriendsCategoryType)tab);
        screen.InviteFriendsButton.Clicked += signals.Fire<ShowInviteFriendsPopupSignal>;
        foreach (var category in screen.Categories)
        {
            category.LoadMoreItems.Clicked += () => loadMore.Run(category.List);
            disposables.Add(category.List.Changed.Subscribe(_ => Show()));
        }
        screen.FriendsCategory.Acted += person => signals.Fire(new ChallengeSignal(person.Id));
        screen.FriendsCategory.Removed += person => signals.Fire(new AskAboutRemovalSignal(person.Id));
        screen.RequestsCategory.Acted += person => signals.Fire(new AcceptRequestSignal(person.Id, Agree: true));
        screen.RequestsCategory.Removed += person => signals.Fire(new AcceptRequestSignal(person.Id, Agree: false));
        screen.OpponentsCategory.Acted += person => signals.Fire(new AddOpponentAsFriendSignal(person.Id));

        disposables.Add(data.Category.Subscribe(_ =>
        {
            screen.Scroll.Content.Anchored = Vector2.Zero;
            Show();
        }));
        disposables.Add(data.IsRequesting.Subscribe(_ => Show()));
        disposables.Add(data.IsLoadingMore.Subscribe(isLoading =>
        {
            foreach (var category in screen.Categories)
                category.LoadMoreItems.Busy = isLoading;
        }));
        // Somebody asks while the player looks on.
        disposables.Add(badges.FriendshipBadge.Subscribe(count =>
        {
            if (count > 0 && !data.IsRequesting.Value && scenes.IsActive(SceneNames.Friends))
                getFriends.Run();
        }));
        // Whoever has asked for more people keeps them.
        disposables.Add(clock.Every(SecondsBetweenLooks).Subscribe(_ =>
        {
            if (scenes.IsActive(SceneNames.Friends) && !data.IsRequesting.Value && !data.IsLoadingMore.Value && data.All.All(list => list.Page == 0))
                getFriends.Run();
        }));
    }

    private void Show()
    {
        var areFriends = data.Category.Value == FriendsCategoryType.Friends;
        Show(screen.FriendsCategory, areFriends);
        Show(screen.RequestsCategory, areFriends);
        Show(screen.OpponentsCategory, !areFriends);
        var isEmpty = screen.Categories.All(category => !category.Node.Active);
        screen.Spinner.Active = isEmpty && data.IsRequesting.Value;
        screen.Empty.Active = isEmpty && !data.IsRequesting.Value;
        screen.EmptyText.Term(areFriends ? Captions.Friends.Nobody : Captions.Friends.NoOpponents);
        screen.InviteFriendsButton.Node.Active = areFriends;
        screen.Scroll.Content.Need<Line>().LayNow();
        foreach (var category in screen.Categories)
            category.ShowPeople();
    }

    private static void Show(FriendsCategoryView category, bool isChosen)
    {
        category.Node.Active = isChosen && category.List.People.Count > 0;
        category.Refresh();
    }
}
