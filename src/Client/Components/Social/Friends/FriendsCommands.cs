using Components.GameVsFriend;
using Components.Lobby;
using Components.SocialManagement;
using Protocol.Lobby;

namespace Components.Friends;

/// <summary>Asks the service where the player signed in for his friends there; others have none.</summary>
public sealed class GetUserFriendsCommand(FriendsData data, IPlayerGlobalData player, ISocialManager social, Signals signals) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        data.IsRequesting.Value = true;
        if ((AuthType)player.AccType is AuthType.FB or AuthType.VK)
            social.GetUserFriends();
        else
            signals.Fire<GotUserFriendsSignal>();
        return ExecutionResult.Success;
    }
}

/// <summary>Somebody has accepted, or has followed the player's link, while he looks on.</summary>
public sealed class HandleFriendsChangedCommand(GetUserFriendsCommand getFriends, SceneTransitionController scenes) : MessageCommand<FriendsChanged>
{
    public override void Hear(FriendsChanged message)
    {
        if (scenes.IsActive(SceneNames.Friends))
            getFriends.Run();
    }
}

/// <summary>Fetches the beginning of each list. What is there already stays until then, and also when nothing comes.</summary>
public sealed class ImportFriendsCommand(FriendsData data, IPlayerGlobalData player, ServerTalk server, MarkAsReadFriendRequestCommand markAsRead) : RunnableAsyncCommand<string[]>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override async Task<ExecutionResult> Execute(string[] socialIds)
    {
        var lists = await server.Ask<AskForFriends, FriendLists>(new AskForFriends(player.AccType, socialIds), CancellationToken.None);
        data.IsRequesting.Value = false;
        if (lists == null)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.Friends.Begin(lists.Friends, lists.Totals.Friends);
        data.Requests.Begin(lists.Requests, lists.Totals.Requests);
        data.Opponents.Begin(lists.Opponents, lists.Totals.Opponents);
        markAsRead.Run();
        return ExecutionResult.Success;
    }
}

/// <summary>Fetches the next page of a list. One that doesn't come can be asked for again.</summary>
public sealed class LoadMoreItemsCommand(FriendsData data, ServerTalk server) : RunnableAsyncCommand<PeopleList>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override async Task<ExecutionResult> Execute(PeopleList list)
    {
        if (data.IsLoadingMore.Value || data.IsRequesting.Value)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.IsLoadingMore.Value = true;
        var page = list.Page + 1;
        var more = await server.Ask<AskForMoreFriends, MoreFriends>(new AskForMoreFriends(list.Relation, page), CancellationToken.None);
        data.IsLoadingMore.Value = false;
        // The lists may have been fetched anew meanwhile.
        if (more == null || more.Relation != list.Relation || more.Page != list.Page + 1)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        list.Continue(more.People, more.Page);
        return ExecutionResult.Success;
    }
}

/// <summary>Answers a request. Whoever is accepted stands among the friends at once.</summary>
public sealed class AcceptRequestCommand(FriendsData data, ServerTalk server) : RunnableCommand<AcceptRequestSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(AcceptRequestSignal answer)
    {
        if (data.Requests.Find(answer.PlayerId) is not { } person)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.Requests.Remove(person.Id);
        if (answer.Agree)
            data.Friends.Add(person with { RelationType = FriendRelationType.Friendship, New = false });
        server.Tell(new AnswerFriendRequest(person.Id, answer.Agree));
        return ExecutionResult.Success;
    }
}

/// <summary>Asks a recent opponent. He leaves the list, and is a friend when he has agreed.</summary>
public sealed class AddFriendCommand(FriendsData data, ServerTalk server) : RunnableCommand<AddOpponentAsFriendSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(AddOpponentAsFriendSignal wish)
    {
        if (data.Opponents.Find(wish.PlayerId) == null)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.Opponents.Remove(wish.PlayerId);
        server.Tell(new AskForFriendship(wish.PlayerId));
        return ExecutionResult.Success;
    }
}

public sealed class ShowSystemMessageRemoveFriendCommand(FriendsData data, Signals signals) : RunnableCommand<AskAboutRemovalSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(AskAboutRemovalSignal question)
    {
        if (data.Friends.Find(question.PlayerId) is not { } friend)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.RemovableFriend = friend;
        signals.Fire(SystemMessageConfigurationSignal.GetRemoveFriend(friend.Username));
        return ExecutionResult.Success;
    }
}

public sealed class RemoveFriendCommand(FriendsData data, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (data.RemovableFriend is not { } friend)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        data.RemovableFriend = null;
        data.Friends.Remove(friend.Id);
        server.Tell(new EndFriendship(friend.Id));
        return ExecutionResult.Success;
    }
}

/// <summary>The player has seen who wants to be his friend.</summary>
public sealed class MarkAsReadFriendRequestCommand(FriendsData data, BadgesInfo badges, ServerTalk server) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        int[] fresh = [.. data.Requests.People.Where(person => person.New).Select(person => person.Id)];
        if (fresh.Length == 0)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        server.Tell(new FriendRequestsSeen(fresh));
        badges.FriendshipBadge.Value = 0;
        return ExecutionResult.Success;
    }
}

/// <summary>Lets the player choose for how much he challenges a friend.</summary>
public sealed class ChallengeCommand(FriendsData data, IGameVsFriendCreation challenge, SceneTransitionController scenes) : RunnableCommand<ChallengeSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(ChallengeSignal wish)
    {
        if (data.Friends.Find(wish.PlayerId) is not { } friend)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        challenge.Opponent = friend;
        scenes.LoadAndActivate(SceneNames.Popup_SelectBet);
        return ExecutionResult.Success;
    }
}

/// <summary>Back to the lobby, unless something lies over the screen.</summary>
public sealed class LeaveFriendsCommand(SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Friends;

    public override ExecutionResult Execute()
    {
        if (contexts.TopContext != ExecutionContext.Friends)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        scenes.MakeTransition(SceneNames.Lobby_Main, SceneNames.Friends);
        return ExecutionResult.Success;
    }
}
