/// <summary>The lines that all gift windows write alike. Colours are HTML texts of the table of sales.</summary>
public static class GiftTexts
{
    public static void ShowTitle(this Text title, ConfSell row)
    {
        title.SetI18N(row.name);
        title.Shade(row.nameColor1, row.nameColor2);
        title.Outline(row.nameColor3);
    }

    /// <summary>A title of two layers with the same edge and shadow: the children "TitleDiText" and, above it, "TitleUpText".</summary>
    public static void ShowLayeredTitle(this Transform title, ConfSell row)
    {
        Show(title.Bind<Text>("TitleDiText"), row.nameColor4, row.nameColor4);
        Show(title.Bind<Text>("TitleUpText"), row.nameColor1, row.nameColor2);

        void Show(Text layer, string top, string bottom)
        {
            layer.SetI18N(row.name);
            layer.Shade(top, bottom);
            layer.Outline(row.nameColor5);
            layer.ShadowColor = layer.OutlineColor;
        }
    }

    /// <summary>A title whose bare face stands a little above its edged body.</summary>
    public static void ShowRaisedTitle(this Text body, Text face, string name, ConfSell row)
    {
        body.Content = face.Content = name;
        body.Shade(row.nameColor1, row.nameColor1);
        body.Outline(row.nameColor3);
        face.Shade(row.nameColor2, row.nameColor2);
        face.OutlineWidth = 0;
    }

    public static void ShowLine(this Text line, string key, string color, string outline)
    {
        line.SetI18N(key);
        line.Tint(color);
        line.Outline(outline);
    }

    public static void ShowDiscount(this Text tag, ConfSell row) => tag.SetI18N(row.discountDesc, row.discount);

    public static void ShowStock(this Text? stock, GiftOffer offer) => stock.SetI18N("sell_panel_in_stock_txt_001", offer.instock);

    /// <summary>In the words of the row's first description.</summary>
    public static void ShowGems(this Text amount, ConfSell row, DDropInfo drop) =>
        amount.SetI18N(row.itemDesc.ElementAtOrDefault(0), drop.diamond);

    public static void Shade(this Text text, string top, string bottom)
    {
        text.TopColor = CommonUtil.GetColorFromHtml(top);
        text.BottomColor = CommonUtil.GetColorFromHtml(bottom);
    }

    public static void Outline(this Text text, string color) => text.OutlineColor = CommonUtil.GetColorFromHtml(color);
}
