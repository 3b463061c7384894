/// <summary>How an announcement is shown.</summary>
public static class InformChannel
{
    public const int Dialog = 1;
    public const int Toast = 2;
}
