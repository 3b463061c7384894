/// <summary>An event of the quest map.</summary>
/// <param name="EndTime">Unix milliseconds on the server's clock.</param>
public sealed record QuestInfo(int Id, long EndTime);
