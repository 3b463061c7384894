/// <summary>The number under an item box.</summary>
public enum ShowTextType
{
    Hide,
    ShowHave,
    ShowHaveAndNeed,
    ShowNeed,
}
