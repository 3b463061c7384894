/// <summary>How the home's windows show what a job asks for, red where the player has too little.</summary>
static class BuildingCosts
{
    public static void Show(Image icon, Text amount, int resource, int cost)
    {
        ShowIcon(icon, resource);
        ShowNeed(amount, cost, PlayerModel.Instance.GetTokForInt(resource));
    }

    public static void ShowNeed(Text text, int needed, long owned)
    {
        text.Content = $"{needed}";
        text.Color = owned >= needed ? Prices.Cream : Prices.Red;
    }

    public static void ShowIcon(Image icon, int resource)
    {
        var row = ConfGameResource.Get(resource);
        icon.SceneObject.SetActive(row != null);
        if (row != null)
            icon.SetSprite(IconType.Token, row.resIcon);
    }
}
