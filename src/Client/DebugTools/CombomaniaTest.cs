using Components.Events;
using Protocol.Lobby;

namespace DebugTools;

/// <summary>
/// Changes the timed events on this client alone, to see what their screens make of it. The next list that the server sends
/// puts everything right.
/// </summary>
public sealed class CombomaniaTest(ActiveEvents events, ServerTalk server)
{
    private const string Skin = "skin1";
    private const int Chest = 1;

    private IEnumerable<EventEntry> Entries =>
        events.Events.Select(one => new EventEntry(one.UniqueId.Value, one.Type, one.Status.Value, one.AssetName, one.TimeRemaining, one.ShowForcibly));

    /// <summary>Another run begins, in another look.</summary>
    public void ChangeRun(string assetName) =>
        Change(entry => entry with { AssetName = assetName, UniqueId = entry.UniqueId + 1, TimeLeft = 1000 });

    public void Remove() => events.Sync([.. Entries.Where(entry => entry.Type != EventTypeId.ComboMania)]);

    public void SetSkin() => Change(entry => entry with { AssetName = Skin });

    public void AddTestEvents()
    {
        EventEntry[] added =
        [
            new(200, EventTypeId.EndlessRewards, AssetName: Skin, TimeLeft: 50),
            new(2002, EventTypeId.TheGrandHotel, AssetName: "grandhotel", TimeLeft: 45),
            new(210, EventTypeId.DiceDerby, AssetName: "derby", TimeLeft: 9900),
        ];
        events.Sync([.. Entries.ExceptBy(added.Select(entry => entry.Type), entry => entry.Type), .. added]);
    }

    public void OpenChest() => server.Tell(new OpenChest(Chest));

    private void Change(Func<EventEntry, EventEntry> change) =>
        events.Sync([.. Entries.Select(entry => entry.Type == EventTypeId.ComboMania ? change(entry) : entry)]);
}

public sealed record CombomaniaTestView(PushButton NewRun, PushButton Remove, PushButton Skin, PushButton AddEvents, PushButton OpenChest);

public sealed class TestCombomaniaInstaller(CombomaniaTestView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CombomaniaTest>();
        bind.Single<CombomaniaTestPresenter>().AsInterfaces();
    }
}

public sealed class CombomaniaTestPresenter(CombomaniaTest test, CombomaniaTestView view) : IInitialize
{
    public void Initialize()
    {
        view.NewRun.Clicked += () => test.ChangeRun("skin2");
        view.Remove.Clicked += test.Remove;
        view.Skin.Clicked += test.SetSkin;
        view.AddEvents.Clicked += test.AddTestEvents;
        view.OpenChest.Clicked += test.OpenChest;
    }
}
