/// <summary>A button that pulls, with its price.</summary>
public class PullButton : Component
{
    static readonly Color TooFew = Color.Parse("#EEBBBB");

    public Text Txt = null!;
    public Image Icon = null!;
    public Text TxtNum = null!;
    public SceneObject HaveToken = null!;
    public Image TokenImage2 = null!;
    public Text CostTokenNum2 = null!;

    public void ShowFree(string text)
    {
        Show(1, text);
        Icon.SceneObject.SetActive(false);
    }

    public void ShowGems(int pulls, int price)
    {
        Show(pulls, "");
        Icon.ShowSprite(IconType.Token, "icon_resource_gem");
        Prices.Show(TxtNum, price);
    }

    public void ShowTokens(ConfSummonGroups pool)
    {
        Show(1, $"x{pool.tokenCnt}");
        Icon.ShowSprite(IconType.Item, ConfItem.Get(pool.tokenSn)?.icon);
        ShowHeld(pool);
    }

    /// <summary>Adds how many of the pool's tokens the player holds and needs.</summary>
    public void ShowHeld(ConfSummonGroups pool)
    {
        // When the token has no item, the held line stays hidden, as Show left it.
        if (ConfItem.Get(pool.tokenSn) is not { } token)
            return;
        HaveToken.SetActive(true);
        TokenImage2.ShowSprite(IconType.Item, token.icon);
        CostTokenNum2.Content = $"{ItemModel.Instance.GetItemNumber(pool.tokenSn)}/{pool.tokenCnt}";
        // Green when the tokens held pay for at least one pull, TooFew when they don't.
        CostTokenNum2.Color = pool.TokenPulls() > 0 ? Prices.Green : TooFew;
    }

    /// <summary>
    /// Resets what the three kinds of price share, so it has to run before their own changes. It
    /// switches the icon on, which ShowFree undoes afterwards, and hides the held tokens, so
    /// ShowHeld must come after it.
    /// </summary>
    void Show(int pulls, string price)
    {
        var summon = TextOf("summon_main_panel_title_001");
        // Ten pulls add " x10" to the word, while a single pull leaves the word alone.
        Txt.Content = pulls > 1 ? $"{summon} x{pulls}" : summon;
        TxtNum.Content = price;
        TxtNum.Color = Prices.Cream;
        Icon.SceneObject.SetActive(true);
        HaveToken.SetActive(false);
    }
}
