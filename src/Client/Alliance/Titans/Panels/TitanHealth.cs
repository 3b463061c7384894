/// <summary>What is left of a titan. Its style is "titan-health".</summary>
public class TitanHealth : Component
{
    public Image fill = null!;
    public Text numbers = null!;

    public void Show(AllianceTitanInfo titan)
    {
        fill.FillAmount = titan.MaxHp > 0 ? (float)titan.CurHp / titan.MaxHp : 0;
        numbers.Content = $"{titan.CurHp}/{titan.MaxHp}";
    }
}
