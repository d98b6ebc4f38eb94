using Components.Chat;
using Protocol.Lobby;
using Protocol.Matches;
using Protocol.Realtime;

namespace Game.Chat;

public sealed class SendMessageCommand(ICachedSender sender) : RunnableCommand<ChatItem>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    protected override ExecutionResult Execute(ChatItem message)
    {
        var type = message.Kind == ChatItemKind.Emoji ? ChatItemType.Emoji : ChatItemType.Phrase;
        var id = NetworkRequestFactory.GetNextId();
        sender.RaiseEvent(id, NetworkCodes.Game.SendChatMessage, NetworkRequestBuilder.ByteKeyed(TableRecord.ToTable(new ChatMessage((int)type, message.Name))));
        return ExecutionResult.Success;
    }
}

/// <summary>Shows what the opponent says.</summary>
public sealed class ReceiveMessageCommand(LocalChatSetup chat, RealtimeClient client) : MessageCommand<ChatMessageReceived>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Game;

    public override void Hear(ChatMessageReceived received)
    {
        if (received.Sender + 1 == client.LocalPlayer?.ActorNumber)
            return;
        if (Enum.IsDefined((ChatItemType)received.Message.Type))
            chat.ShowMessage(new ChatItem((ChatItemType)received.Message.Type == ChatItemType.Emoji ? ChatItemKind.Emoji : ChatItemKind.Phrase, received.Message.Name));
        else
            Debug.LogExceptionForReport($"Unknown message type {received.Message.Type}");
    }
}
