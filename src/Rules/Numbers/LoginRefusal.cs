/// <summary>Why a line is refused or closed.</summary>
public static class LoginRefusal
{
    public const int Unknown = -1;
    public const int OpenedElsewhere = -11;
    public const int Idle = -12;
    public const int Banned = -13;
}
