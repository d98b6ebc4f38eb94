using Components.Events.Combomania;
using GameLogic;
using GameUI;

namespace Game.Combomania;

/// <summary>Lets the marked places glow in the player's own turn.</summary>
public sealed class CombomaniaDeskBackgroundsPresenter(GameModel model, CombomaniaSharedModel shared, DeskBackgrounds desk, IRowPlaceholderBackgroundsView view)
    : DisposablePresenter, IInitialize
{
    private readonly RemoteSpriteProvider _picture = new();

    public void Initialize()
    {
        _picture.OnLoaded += _ => Show();
        disposables.Add(shared.SkinAsset.Subscribe(Load));
        disposables.Add(desk.Marks.Subscribe(_ => Show()));
        disposables.Add(desk.ShowCustomBackgrounds.Subscribe(_ => Show()));
        disposables.Add(model.StateReactive.Subscribe(state =>
            desk.ShowCustomBackgrounds.Value = state is not (GameModelState.WaitingForStart or GameModelState.EndGame) && model.IsLocalPlayerActive()));
    }

    public override void Dispose()
    {
        _picture.Release();
        base.Dispose();
    }

    private void Load(string skin)
    {
        _picture.Release();
        Show();
        if (skin.Length > 0)
            _picture.AssetName = $"combomania/game_back_{skin}";
    }

    private void Show()
    {
        view.ResetBackgrounds();
        if (!_picture.DidLoad || !desk.ShowCustomBackgrounds.Value)
            return;
        for (var row = 0; row < desk.Marks.Value.Length; row++)
            for (var place = 0; place < RowView.Places; place++)
                if (desk.IsMarked(row, place))
                    view.SetUniqueSpritesAt(row, place, _picture.Result);
    }
}
