/// <summary>The icon of one buff in a fighter's row.</summary>
public class BuffImage : Component
{
    public Image Image_BuffImage = null!;
    public Text Text_RoundText = null!;

    public void Show(BattleBuff buff, bool isNew)
    {
        SceneObject.SetActive(true);
        Image_BuffImage.SetSprite(IconType.Buff, buff.getIcon());
        // The icon may have shown another buff before, so its number is hidden first and comes
        // back only for a stacked one.
        Text_RoundText.SceneObject.SetActive(false);
        if (buff.IsStacked)
            SetRoundText(buff.AddNumber);
        // The pop draws the eye to the buff just added; the others are merely redrawn.
        if (isNew)
            Image_BuffImage.Transform.Pop(2);
    }

    public void SetRoundText(int round)
    {
        Text_RoundText.Content = $"{round}";
        Text_RoundText.SceneObject.SetActive(true);
    }
}
