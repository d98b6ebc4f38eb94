using Components.Chest;

namespace Components.CreateGame;

public sealed class GameCreationScreenPresenter(
    Signals signals, GameCreationTabModel tabModel, GameModeRules rulesModel, DuelGameModel duelModel, LobbyChestsModel chests, GameCreationScreen screen)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(tabModel.SelectedTabReactive.Subscribe(ShowTab));
        disposables.Add(screen.Tabs.OnTabClick.Subscribe(type => signals.Fire(new SelectGameCreationTabSignal(type))));
        Follow(screen.DuelTables, SelectedGameType.Duel);
        Follow(screen.RiskTables, SelectedGameType.Risk);
        screen.DuelTables.OnInfoClickEvent += ShowChests;
        screen.ChestsShade.Clicked += screen.HideChests;

        screen.LeagueBanner.RankingInfoButton.Clicked += signals.Fire<ShowRankingInfoSignal>;
        screen.LeagueBanner.TopRanksButton.Clicked += signals.Fire<ShowTopRanksInfoSignal>;

        disposables.Add(rulesModel.IsShown.Subscribe(ShowRules));
        screen.OpenInfoButton.Clicked += signals.Fire<SetGameModeRulesSignal>;
        screen.CloseInfoButton.Clicked += signals.Fire<CloseAllInfoSignal>;
        screen.GameModeRulesView.Shade.Clicked += signals.Fire<CloseAllInfoSignal>;
    }

    private void Follow(TablesView tables, SelectedGameType type)
    {
        tables.OnIndexChangeEvent += index =>
        {
            screen.HideChests();
            signals.Fire(new SelectNewBetWithTypeSignal(index, type));
        };
        tables.OnPlayClickEvent += signals.Fire<BottomBarPlaySignal>;
    }

    private void ShowTab(SelectedGameType type)
    {
        screen.HideChests();
        screen.Tabs.SetActiveTab(type);
        screen.SwitchTween(type);
    }

    private void ShowChests(int table) =>
        screen.ShowChests(chests.HasRoom ? ((DuelTable)duelModel.BetSwitcher.Tables[table]).Chests : [], screen.DuelTables.GetInfoPointAtIndex(table));

    private void ShowRules(bool isShown)
    {
        screen.GameModeRulesView.SetRules(isShown, withAnimation: true);
        screen.SetTopBarButton(isShown);
    }
}
