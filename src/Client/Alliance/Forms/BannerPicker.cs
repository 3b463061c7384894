/// <summary>A carousel of cloths or of symbols; the one in the middle is chosen. Its style is "banner-picker".</summary>
public class BannerPicker : Follower
{
    const int Cloth = 1;
    const int FirstOffer = 4;

    /// <summary>A piece this far from the middle would have shrunk to nothing.</summary>
    const float VanishingDistance = 260;

    /// <summary>The type of the rows in the table of flags.</summary>
    public int kind;
    public ListView list = null!;
    public GameButton leftButton = null!;
    public GameButton rightButton = null!;

    ConfAllianceFlag[] pieces = [];
    int chosen;

    public Action? Changed { get; set; }

    public int ChosenId => pieces[chosen].sn;

    /// <param name="id">One that isn't among the pieces chooses the first offer.</param>
    public void Begin(int id)
    {
        var index = Array.FindIndex(pieces, piece => piece.sn == id);
        MoveTo(index < 0 ? FirstOffer : index);
    }

    protected override void OnCreate()
    {
        pieces = [.. ConfAllianceFlag.array.Where(piece => piece.type == kind)];
        // An empty place at each end lets the first and the last piece reach the middle.
        list.Begin(pieces.Length + 2, PlaceOf);
        list.NearestChanged = (_, place) => Choose(place.Index - 1);
        leftButton.onEnableClick.Add(() => MoveTo(chosen - 1));
        rightButton.onEnableClick.Add(() => MoveTo(chosen + 1));
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.EachFrame(ScalePieces);

    void MoveTo(int index)
    {
        index = Math.Clamp(index, 0, pieces.Length - 1);
        list.ShowFrom(index);
        list.FinishSnap();
        Choose(index);
        ScalePieces();
    }

    void Choose(int index)
    {
        chosen = Math.Clamp(index, 0, pieces.Length - 1);
        Changed?.Invoke();
    }

    ListItem? PlaceOf(ListView view, int index)
    {
        if (index == 0 || index > pieces.Length)
            return view.Take("Spacer");
        var place = view.Take("Piece");
        var icon = place.Transform.Bind<Image>("Rect_Icon/Icon");
        if (kind == Cloth)
            CommonUtil.SetAllianceIconBg(icon, pieces[index - 1].sn);
        else
            CommonUtil.SetAllianceIcon(icon, pieces[index - 1].sn);
        place.Transform.Bind<SceneObject>("Rect_Icon/None").SetActive(!icon.SceneObject.ActiveSelf);
        return place;
    }

    void ScalePieces()
    {
        list.UpdateDistances();
        foreach (var place in list.Shown.Where(static place => place.Transform.ChildCount > 0))
            place.Transform.GetChild(0).LocalScale = Vector3.One * Math.Max(0, 1 - Math.Abs(place.Distance) / VanishingDistance);
    }
}
