namespace Kettlehelm.Servers.Chat;

/// <summary>A line on its way into a room.</summary>
/// <param name="Members">Who may read it; null in a public room, where everybody may who is there.</param>
sealed record ChatPost(DZChatRoomInfo Room, DZChatMessageInfo Message, List<long>? Members);
