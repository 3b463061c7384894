/// <summary>How all windows write that a value grows.</summary>
public static class Gains
{
    public static readonly Color Grown = Color.Parse("#ADFF31");
    public static readonly Color Gain = Color.Parse("#45E34E");
    public static readonly Color None = Color.Parse("#A79CC8");

    /// <summary>What the chosen cards cost: white while it is nothing, then green, and red when the player has too little.</summary>
    public static void ShowCost(Text text, int cost, ResourcesItem.ResourceType type)
    {
        Prices.Show(text, cost, type);
        if (cost > 0 && Prices.CanPay(cost, type))
            text.Color = Grown;
    }

    /// <summary>Colours the value, and writes the gain beside it.</summary>
    /// <param name="showsNoGain">A gain of nothing stands there too, in grey.</param>
    public static void Show(Text value, Text added, int gain, bool showsNoGain)
    {
        value.Color = gain > 0 ? Grown : Color.White;
        added.SceneObject.SetActive(gain > 0 || showsNoGain);
        added.Color = gain > 0 ? Gain : None;
        added.SetI18N("UI_Window_HeroLevelUp_12", gain);
    }
}
