/// <summary>The text language that a package starts with.</summary>
public enum LanguageType
{
    None = 0,
    Chinese = 1,
    English = 2,
}
