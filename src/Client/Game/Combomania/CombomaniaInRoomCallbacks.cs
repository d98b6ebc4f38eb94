using Components.Events;
using Components.Events.Combomania;
using GameLogic;
using Protocol.Realtime;
using Player = Protocol.Realtime.Player;

namespace Game.Combomania;

/// <summary>Takes over what the server writes of the event into the room and of the player himself; the opponent's points are his own affair.</summary>
public sealed class CombomaniaInRoomCallbacks(RealtimeClient client, GameModel model, CombomaniaSharedModel shared, DeskBackgrounds desk)
    : DisposablePresenter, IRoomWatcher, IMatchmakingWatcher, IInitialize
{
    public void Initialize()
    {
        client.Register(this);
        disposables.Add(model.StateReactive.Subscribe(state =>
        {
            if (state is GameModelState.WaitingForStart or GameModelState.StartRound)
                CatchUp();
        }));
    }

    public override void Dispose()
    {
        client.Unregister(this);
        base.Dispose();
    }

    public void JoinedRoom() => CatchUp();

    public void PlayerPropertiesChanged(Player player, Table changed)
    {
        if (player.IsLocal)
            Take(changed);
    }

    /// <summary>The table may have been built after the room was told of the event.</summary>
    private void CatchUp()
    {
        if (client.CurrentRoom is not { } room)
            return;
        shared.SkinAsset.Value = room.CustomProperties.SafeExtract(RoomCustomPropertyNames.ActiveEvent, "");
        Take(room.LocalPlayer.CustomProperties);
    }

    private void Take(Table properties)
    {
        desk.SetRowBackgrounds(properties.SafeExtract(PlayerCustomPropertyNames.EventCombinations, desk.Marks.Value));
        shared.EarnedPoints.Value = properties.SafeExtract(PlayerCustomPropertyNames.EventPoints, shared.EarnedPoints.Value);
    }
}
