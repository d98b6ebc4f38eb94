using Components.SocialManagement;

namespace Components.LoginScreen;

[Scene(SceneNames.LoginScreen)]
public sealed class LoginScreenScene : ScreenScene
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        var logo = page.Child("Logo").Fasten(Anchors.Top, 0, -480, 820, 252).Picture(Art.Logo);

        var bottom = page.Child("Bottom").Fasten(Anchors.Bottom, 0, 104, 940, LogoBottomView.OpenHeight);
        bottom.Pivot = new Vector2(0.5f, 0);
        bottom.Child("Host").Fasten(Anchors.Top, 0, 240, 677, 641).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        bottom.Child("Sheet").Fill().Panel(Plates.Cream);
        var caption = bottom.Child("Caption").Fasten(Anchors.Top, 0, LogoBottomView.OpenCaption, 820, 48).Label("", Letters.Caption.Sized(31));

        var ways = bottom.Child("Ways").Fasten(Anchors.Top, 0, -LogoBottomView.OpenHeight / 2, 940, LogoBottomView.OpenHeight);
        ways.Child("Title").Place(60, 38, 820, 68).Term(Captions.Login.Title, Letters.Heading.Sized(50));
        var guest = ways.Child("Guest").Place(60, 172, 820, 140).PrimaryButton(Captions.Login.Guest, 60).Sounding(Sounds.ButtonPlasticClick).ByEnter();
        ways.Child("Or").Place(80, 350, 780, 52).Divider(Captions.Login.Or);
        var facebook = SignIn(ways, AuthType.FB, 60);
        var vk = SignIn(ways, AuthType.VK, 342);
        var googlePlayGames = SignIn(ways, AuthType.GPGS, 624);
        var apple = SignIn(ways, AuthType.Apple, 624);
        ways.Child("Legal").Place(60, 588, 820, 110).Term(Captions.Login.Legal, Letters.Caption.Sized(27), Fit.Wrap).Node.Add<TextLinkerComponent>();

        var loader = bottom.Child("Loader").Fasten(Anchors.Bottom, 0, 100, 140, 140).Add(new LoaderAnimator { AutoStart = true, HasDie = true });

        var view = new LogoView
        {
            LogoImage = logo,
            BottomView = new LogoBottomView
            {
                BottomAuthGroup = bottom.Add<Group>(),
                Sheet = bottom,
                DescriberLoginText = caption,
                SignInContent = ways.Add<Group>(),
                GuestButton = guest,
                Guest = new KnownGuestView(guest),
                FBConnectButton = facebook,
                VKConnectButton = vk,
                GooglePlayGamesConnectButton = googlePlayGames,
                AppleConnectButton = apple,
                LoaderAnimator = loader,
            },
        };
        Root.Add(new LogoEntrance(view));
        return new LoginScreenInstaller(view);
    }

    private static PushButton SignIn(Node ways, AuthType service, float x)
    {
        var (picture, name) = service.Service()!.Value;
        var button = ways.Child(name).Place(x, 422, 256, 128).Add(new PushButton(Ramp.Cream, 27) { IsStacked = true }).With(picture).Sounding();
        button.Label.Plain = name;
        return button;
    }
}
