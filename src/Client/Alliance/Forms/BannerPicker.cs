/// <summary>A carousel of cloths or of symbols; the one in the middle is chosen. Its style is "banner-picker".</summary>
public class BannerPicker : Follower
{
    const int FirstOffer = 4;

    /// <summary>A piece this far from the middle would have shrunk to nothing.</summary>
    const float VanishingDistance = 260;

    public ListView list = null!;
    public GameButton leftButton = null!;
    public GameButton rightButton = null!;

    /// <summary>The first and the last are empty.</summary>
    List<ConfAllianceFlag?> places = [];
    Func<int, Sprite?> spriteOf = static _ => null;
    int chosen;

    public Action<Sprite?>? Changed { get; set; }

    public int ChosenId => places[chosen + 1]!.sn;

    /// <param name="index">Of the piece to choose; below 0 for the first offer.</param>
    public void Begin(List<ConfAllianceFlag?> pieces, Func<int, Sprite?> sprites, int index)
    {
        places = pieces;
        spriteOf = sprites;
        list.Begin(places.Count, PlaceOf);
        MoveTo(index < 0 ? FirstOffer : index);
    }

    protected override void OnCreate()
    {
        list.NearestChanged = (_, place) => Choose(place.Index - 1);
        leftButton.onEnableClick.Add(() => MoveTo(chosen - 1));
        rightButton.onEnableClick.Add(() => MoveTo(chosen + 1));
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.EachFrame(ScalePieces);

    int Possible(int index) => Math.Clamp(index, 0, places.Count - 3);

    void MoveTo(int index)
    {
        list.ShowFrom(Possible(index));
        list.FinishSnap();
        Choose(index);
        ScalePieces();
    }

    void Choose(int index)
    {
        chosen = Possible(index);
        Changed?.Invoke(spriteOf(ChosenId));
    }

    ListItem? PlaceOf(ListView view, int index)
    {
        if (places[index] is not { } piece)
            return view.Take("Spacer");
        var place = view.Take("Piece");
        place.GetComponent<AllianceIconItemScript>()!.SetImageSprite(spriteOf(piece.sn));
        return place;
    }

    void ScalePieces()
    {
        list.UpdateDistances();
        foreach (var place in list.Shown)
            place.GetComponent<AllianceIconItemScript>()?.SetLocalScale(Math.Max(0, 1 - Math.Abs(place.Distance) / VanishingDistance));
    }
}
