namespace Client.Tests.Core;

public class DisposablePresenterTests
{
    [Fact]
    public void A_presenter_drops_all_it_has_subscribed_to_and_may_begin_again()
    {
        var signals = new Signals("Test", null, new Log());
        signals.Declare(typeof(HomeSignal));
        var presenter = new Presenter(signals);
        presenter.Dispose();

        presenter.Listen();
        signals.Fire<HomeSignal>();
        presenter.Dispose();
        signals.Fire<HomeSignal>();
        Assert.Equal(1, presenter.Heard);

        presenter.Listen();
        signals.Fire<HomeSignal>();
        Assert.Equal(2, presenter.Heard);
    }

    private sealed class Presenter(Signals signals) : DisposablePresenter(signals)
    {
        public int Heard { get; private set; }

        public void Listen() => SubscribeToSignal<HomeSignal>(() => Heard++);
    }
}
