namespace Components.Profile;

public enum ProfileTabsCategory { Main = 0, Avatars = 1 }

public interface IProfileTabsModel
{
    ProfileTabsCategory CurrentCategoryType { get; set; }
}

/// <summary>Which side of the profile is open; it stays so until the next visit.</summary>
public sealed class ProfileTabsModel : IProfileTabsModel
{
    private readonly Live<ProfileTabsCategory> _currentCategory = new();

    public ProfileTabsCategory CurrentCategoryType { get => _currentCategory.Value; set => _currentCategory.Value = value; }
    public ILive<ProfileTabsCategory> CurrentCategoryReactive => _currentCategory;
}

public sealed record SetProfileTabSignal(ProfileTabsCategory profileTab);

public sealed class SetProfileTabCommand(IProfileTabsModel tabs) : RunnableCommand
{
    public ProfileTabsCategory profileTab { get; set; }

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (profileTab == tabs.CurrentCategoryType)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        tabs.CurrentCategoryType = profileTab;
        return ExecutionResult.Success;
    }
}
