
namespace Game.GameLogic.Commands.Client.ParallelGameChain;

public sealed class ParallelGameSequenceStarterService(ParallelGameSequence mainSequence, SceneScopeCancellationSource scopeCancellationSource)
    : SequenceStarterServiceSystem<ParallelGameSequence>(mainSequence, scopeCancellationSource);
