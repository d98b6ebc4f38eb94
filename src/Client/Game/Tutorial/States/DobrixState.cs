using GameLogic;

namespace Game.Tutorial;

/// <summary>Nothing scores: the turn is lost as soon as the player consents.</summary>
public sealed class DobrixState(IGameModel model, ISoundPlayer sounds) : BaseState
{
    public override void Activate()
    {
        sounds.Play(Sounds.Dobrix);
        model.State = GameModelState.Dobrix;
    }
}
