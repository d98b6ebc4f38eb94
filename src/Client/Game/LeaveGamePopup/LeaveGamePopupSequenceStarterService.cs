
namespace Game.LeaveGamePopup;

public sealed class LeaveGamePopupSequenceStarterService(ILeaveGamePopupSequence sequence, SceneScopeCancellationSource scope)
    : SequenceStarterServiceSystem<ILeaveGamePopupSequence>(sequence, scope);
