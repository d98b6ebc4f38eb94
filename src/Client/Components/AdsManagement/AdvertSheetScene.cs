namespace Components.AdsManagement;

/// <summary>What is shown where an advert would run.</summary>
[Scene(SceneNames.AdvertSheet)]
public sealed class AdvertSheetScene() : PopupScene(900, 1080, closesBeside: false, layer: Layers.Messages)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var stage = popup.Child("Stage").Place(26, 26, 848, 560);
        stage.Panel(AdvertPlates.Stage);
        stage.Child("Light").Centre(620, 620).Panel(Plates.Glow).Alpha = 0.8f;
        stage.Child("Host").Centre(470, 470, -110, -20).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        var clock = stage.Child("Clock").Centre(220, 220, 210, -30);
        clock.Panel(AdvertPlates.Clock);
        var seconds = clock.Child("Seconds").Fill(20, 20, 20, 30).Label("", AdvertPlates.Seconds);
        var done = clock.Child("Done").Centre(150, 150);
        done.Panel(LobbyPlates.Check);
        done.Child("Sign").Centre(96, 96).Picture(Art.Icons.Check);

        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 620, 112).Ribbon(Ramp.Purple, Captions.Advert.Title, 60);
        return new AdvertSheetInstaller(new AdvertSheetView
        {
            Message = popup.Child("Message").Place(70, 606, 760, 210).Label("", Letters.Body.Sized(40), Fit.Wrap),
            Seconds = seconds,
            Done = done,
            Close = popup.Child("Close").Place(70, 850, 760, 150).PushButton(Ramp.Green, Captions.Advert.Close, 62).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
        });
    }
}

public sealed class AdvertSheetInstaller(AdvertSheetView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<AdvertSheetPresenter>().AsInterfaces();
    }
}
