/// <summary>A featured hero in full, with his name, on a title card of the hub.</summary>
public class FigureFeatureCard : FeatureCard
{
    public PrizeFigure Figure = null!;
    public Text NameText = null!;

    protected override void Show(SummonPrize prize)
    {
        Figure.Show(prize);
        NameText.SetI18N(prize.NameKey);
    }
}
