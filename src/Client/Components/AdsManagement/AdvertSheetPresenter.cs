namespace Components.AdsManagement;

public sealed class AdvertSheetView
{
    public required Label Message { get; init; }
    public required Label Seconds { get; init; }
    public required Node Done { get; init; }
    public required PushButton Close { get; init; }
}

/// <summary>Counts down to the moment at which the sheet can be closed; from then on a reward is earned.</summary>
public sealed class AdvertSheetPresenter(AdvertSheet sheet, AdvertSheetView view, Signals signals, Clock clock) : DisposablePresenter(signals), IInitialize
{
    private const int InterstitialSeconds = 3;
    private const int RewardedSeconds = 5;

    private IDisposable? _countdown;
    private int _left;

    public void Initialize()
    {
        view.Close.Clicked += sheet.Close;
        sheet.BackPressed += view.Close.Button.Press;
        SubscribeToSignal<ActivateSceneSignal>(signal =>
        {
            if (signal.SceneName == SceneNames.AdvertSheet)
                Begin();
        });
        SubscribeToSignal<DeactivateSceneSignal>(signal =>
        {
            if (signal.SceneName == SceneNames.AdvertSheet)
                sheet.Interrupt();
        });
    }

    public override void Dispose()
    {
        base.Dispose();
        _countdown?.Dispose();
    }

    private void Begin()
    {
        var isRewarded = sheet.Kind == AdvertKind.Rewarded;
        view.Message.Term(isRewarded ? Captions.Advert.Reward : Captions.Advert.Text);
        _countdown?.Dispose();
        Show(isRewarded ? RewardedSeconds : InterstitialSeconds);
        _countdown = clock.Every(1).Subscribe(_ => Show(_left - 1));
    }

    private void Show(int left)
    {
        _left = left;
        view.Seconds.Number(left);
        view.Seconds.Shown = left > 0;
        view.Done.Active = view.Close.Interactable = left <= 0;
        if (left > 0)
            return;
        _countdown?.Dispose();
        view.Message.Term(sheet.Kind == AdvertKind.Rewarded ? Captions.Advert.Earned : Captions.Advert.Over);
    }
}
