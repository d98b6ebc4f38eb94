namespace Components.Common;

public enum SpriteLoadingStatus
{
    Inactive = 0,
    Loading = 1,
    FinishedSuccess = 2,

    /// <summary>The default picture may still follow.</summary>
    FinishedFailure = 3,
}
