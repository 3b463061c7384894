namespace Hot_Project;

/// <summary>A row of the tray: the offer's picture and name, the time that is left of it, and a dot while it costs nothing.</summary>
sealed class OfferRow
{
    readonly SceneObject row;
    readonly SceneObject dot;
    readonly Image icon;
    readonly Text name;
    readonly Text time;
    Offer? offer;

    public OfferRow(Transform row)
    {
        this.row = row.SceneObject;
        icon = row.Bind<Image>("Icon");
        name = row.Bind<Text>("Name");
        time = row.Bind<Text>("Time");
        dot = row.Bind<SceneObject>("Dot");
        row.GetComponent<GameButton>()!.onEnableClick.Add(() => offer?.Open());
    }

    /// <param name="offer">Null leaves the row out.</param>
    public void Show(Offer? offer)
    {
        row.SetActive(offer != null);
        if (offer != null)
        {
            if (offer.Picture != this.offer?.Picture)
                icon.SetSprite(IconType.MainUI, offer.Picture);
            name.Content = offer.Name;
            time.Content = offer.Note ?? Countdown.Text(Math.Max(0, Countdown.SecondsUntil(offer.End)));
            dot.SetActive(offer.IsFree);
        }
        this.offer = offer;
    }
}
