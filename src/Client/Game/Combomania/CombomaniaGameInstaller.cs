using Components.Events;

namespace Game.Combomania;

/// <summary>What a match shows of Combomania while that is on: marked places on the desk, and the points for dice on them.</summary>
/// <param name="viewRoot">Where the points are counted.</param>
/// <param name="word">Where the player reads what the places are for.</param>
public sealed class CombomaniaGameInstaller(Node viewRoot, Node word) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<DeskBackgrounds>();
        bind.Single<CombomaniaInRoomCallbacks>().AsInterfaces();
        bind.Single<CombomaniaDeskBackgroundsPresenter>().AsInterfaces();
        bind.Instance(word.Add<CombomaniaWordView>());
        bind.Single<CombomaniaWordPresenter>().AsInterfaces();
        bind.Single(_ => new SceneSkinLoader<CombomaniaGameCounterView>(viewRoot)).As(typeof(SceneSkinLoader<CombomaniaGameCounterView>), typeof(IDisposable));
        bind.Single<CombomaniaGameWidgetPresenter>().AsInterfaces();
    }
}
