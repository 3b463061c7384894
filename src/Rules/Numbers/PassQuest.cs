/// <summary>The quests of a pass.</summary>
public static class PassQuest
{
    public const int Main = 0;
    public const int Daily = 1;
}
