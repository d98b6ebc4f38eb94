namespace GameLogic.Commands;

public sealed class HandleStartGameCommand(IResponseCache responses, IGameRoomData room)
    : HandleGameEventCommand(responses, NetworkCodes.Game.StartGameResponse, "GameStart")
{
    protected override void Handle(Table content)
    {
        var (starter, timer) = (content.Get<int>(2), content.Get<int>(3));
        gameModel.ActivePlayerNumber = starter;
        gameModel.TurnTimer = timer;
        room.ShouldChangeActivePlayer = true;
    }
}
