using GameLogic;

namespace GameUI;

/// <summary>Shows the standings of the tournament as the server tells them.</summary>
public sealed class TournamentLeaderboardPresenter(TournamentLeaderboard model, TournamentLeaderboardView view, IAvatarLoader avatarLoader) : IInitialize
{
    public void Initialize()
    {
        view.PlaceShown += Leaderboard_ItemShown;
        model.ReactiveItems.Counts.Subscribe(UpdateCount);
        UpdateCount(model.Items.Count);
    }

    private void UpdateCount(int count)
    {
        view.Header.Term(Captions.Table.Top, count);
        view.Leaderboard.ItemCount = count;
        // As many players may stand there in another order.
        view.Leaderboard.UpdateItems();
    }

    private void Leaderboard_ItemShown(LadderPlayerItemView item, int index)
    {
        var player = model.Items[index];
        item.Place = player.Place;
        avatarLoader.Load(player.Avatar, item.Avatar, savePersistently: false, BuiltInAvatar.Square);
        item.Score = player.Score;
        item.IsLocal = player.IsLocal;
    }
}
