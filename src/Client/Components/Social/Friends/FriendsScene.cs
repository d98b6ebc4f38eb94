namespace Components.Friends;

/// <summary>Whom the player knows: his friends, who would like to be one, and whom he has met lately.</summary>
[Scene(SceneNames.Friends)]
public sealed class FriendsScene : ShownScene
{
    private readonly FriendsData _data = new();
    private Canvas _canvas = null!;
    private FriendsScreen _view = null!;

    protected override void Build(Node root)
    {
        _canvas = root.Canvas(Layers.Screens);
        var page = _canvas.Page;
        var tabs = page.Child("Tabs").Place(32, 154, 1016, 112)
            .Add(new Tabs(Captions.Friends.Title, Captions.Friends.Opponents) { Pictures = [Art.Friends.All, Art.Friends.Opponents] });

        var window = page.Child("People").Fill(0, 276, 0, 186);
        var scroll = window.Scroll();
        scroll.Content.Add(new Line { IsColumn = true, FitsContent = true, Gap = 22, Align = Align.Top, Padding = new Sides(0, 0, 6, 24) });

        var empty = page.Child("Nobody").Centre(900, 900);
        empty.Child("Host").Fasten(Anchors.Top, 0, -570, 640, 640).Figure(Figures.Mascot.File, Figures.Mascot.Idle);
        var words = empty.Child("Words").Fasten(Anchors.Top, 0, -120, 860, 250);
        words.Panel(Plates.Bubble(0.5f));

        _view = new FriendsScreen
        {
            Tabs = tabs,
            Scroll = scroll,
            // Below a long list nobody would find who is waiting for an answer.
            RequestsCategory = Category("Requests", _data.Requests, Ramp.Coral, Captions.Friends.Requests),
            FriendsCategory = Category("Friends", _data.Friends, Ramp.Purple, Captions.Friends.Mine),
            OpponentsCategory = Category("Opponents", _data.Opponents, Ramp.Purple, Captions.Friends.Recent),
            Empty = empty,
            EmptyText = words.Child("Text").Fill(46, 20, 46, 24).Label("", Letters.Heading.Sized(42), Fit.Wrap),
            Spinner = page.Child("Spinner").Centre(190, 190).Spinner().Node,
            InviteFriendsButton = page.Child("Invite").PlaceLow(120, 36, 840, 132).PushButton(Ramp.Purple, Captions.Invite.Title, 54).With(Art.Friends.Add).Sounding(),
        };
        ShownBy(root.Add(new FadeOutActivity(_canvas.Node.Add<Group>(), _canvas)));

        FriendsCategoryView Category(string name, PeopleList list, Ramp ramp, string title) =>
            scroll.Content.Child(name).Centre(FriendsCategoryView.Width, 200).Add(new FriendsCategoryView(list, ramp, title, scroll));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new FriendsInstaller(_view, _data, _canvas));
    }
}
