/// <summary>Tells a beaten player what would have helped him most.</summary>
public class DefeatAdvice : Component
{
    public Text Words = null!;
    public SceneObject Sign = null!;

    /// <summary>Takes the sign's place when the advice is a colour.</summary>
    public SceneObject Element = null!;

    /// <summary>What stands there when no advice is needed, if anything does.</summary>
    public SceneObject? InsteadOf;

    /// <summary>Who has won needs none, and who has fled knows the reason.</summary>
    public void ShowAfter(bool isWin)
    {
        var isBeaten = !isWin && !BattleManager.Instance.isFledBattle;
        SceneObject.SetActive(isBeaten);
        if (InsteadOf != null)
            InsteadOf.SetActive(!isBeaten);
        if (isBeaten)
            Show(DefeatReason.Last);
    }

    void Show(DefeatReason reason)
    {
        Words.SetI18N(reason.Advice, TextOf(reason.Partner));
        Sign.SetActive(reason.Colour == 0);
        Element.SetActive(reason.Colour > 0);
        ElementPart.Paint(Element, reason.Colour);
    }
}
