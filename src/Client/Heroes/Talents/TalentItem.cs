/// <summary>A cell of a talent tree, with its lines to the row above.</summary>
public class TalentItem : Component
{
    /// <summary>
    /// The place is also the last digit of TalentGridId, so changing these numbers breaks the match
    /// with the ids in ConfTalentGrid.
    /// </summary>
    const int Middle = 0;
    const int Left = 1;
    const int Right = 2;
    const float SideOffset = 290;
    const float SelectedScale = 1.1f;
    const float TipAbove = 0.55f;

    static readonly Color outOfReach = new(0.61f, 0.61f, 0.61f);

    public GameButton button = null!;
    public Image buttonImage = null!;
    public Image iconImage = null!;
    public Text addText = null!;
    public SceneObject eftGo = null!;

    readonly List<TalentLineItem> lines = [];
    /// <summary>
    /// Set by SetData, which must run before anything that asks whether a cell is active.
    /// </summary>
    TalentTreeLogic tree = null!;
    int nodePos;

    /// <summary>The tree, two digits for the row, and the place in it.</summary>
    public int TalentGridId { get; private set; }

    /// <summary>The other cell of a pair, of which a hero can learn only one; 0 for none.</summary>
    public int MutexTalentGridId => nodePos == Middle ? 0 : TalentGridId - nodePos + (nodePos == Left ? Right : Left);

    ConfTalentGrid? Cell => ConfTalentGrid.Get(TalentGridId);

    bool isActive => tree.IsActiveTalent(TalentGridId);

    /// <summary>
    /// The pair is found by swapping the last digit: for 1032 it is 1032 - 2 + 1 = 1031.
    /// </summary>
    bool mutexIsActive => tree.IsActiveTalent(MutexTalentGridId);

    /// <summary>
    /// A first requirement below 1 means that the cell needs none before it. Otherwise either one
    /// of the two is enough.
    /// </summary>
    bool preIsActive =>
        Cell is { } cell && (cell.requirePosId1 < 1 || tree.IsActiveTalent(cell.requirePosId1) || tree.IsActiveTalent(cell.requirePosId2));

    public static TalentItem GetHeroItem(Transform parent) => UITemplate.Add<TalentItem>("Window_Talent/TalentItem", parent);

    /// <summary>
    /// Tree 1, row 3, place 2 gives (1 * 100 + 3) * 10 + 2 = 1032. Rows must stay below 100, or
    /// they would run into the tree's digits.
    /// </summary>
    public static int KeyOf(int treeId, int row, int place) => (treeId * 100 + row) * 10 + place;

    public void SetData(TalentTreeLogic logic, int treeId, int row, int place)
    {
        tree = logic;
        nodePos = place;
        TalentGridId = KeyOf(treeId, row, place);
        // Without a configured talent the id stays set, but the icon and the text are left
        // untouched.
        if (ConfTalent.Get(Cell?.relatedTalentId ?? 0) is not { } confTalent)
        {
            LogHub.Error($"天赋没找到,TalentGridId =={TalentGridId}");
            return;
        }
        var icons = AssetManager.Instance;
        // An icon that isn't found among the talents' is looked for among the public ones.
        iconImage.Sprite = icons.LoadSpriteItem(IconType.Talent, confTalent.icon) ?? icons.LoadSpriteItem(IconType.Public, confTalent.icon);
        addText.Content = "+" + TextOf(confTalent.description2);
    }

    public void SetPos(float depth) => Transform.AnchoredPosition = new(SideOf(nodePos) * SideOffset, -depth);

    /// <summary>
    /// Call it after SetPos, because the lines start at the cell's position, and once per cell,
    /// because the lines are added to those already there.
    /// </summary>
    public void SetLine(Transform container, int lastNodeCount)
    {
        // Below a pair, a middle cell gets a line to both and a side cell only to the one on its
        // own side. Below a single cell there is one line to the middle.
        int[] placesAbove = (lastNodeCount, nodePos) switch
        {
            (0, _) => [],
            (2, Middle) => [Left, Right],
            (2, _) => [nodePos],
            _ => [Middle],
        };
        foreach (var above in placesAbove)
        {
            var line = TalentLineItem.GetItem(container);
            // A left cell below a middle one gives 0 - (-1) = 1, so its line leans to the right.
            line.SetData(Transform.AnchoredPosition, SideOf(above) - SideOf(nodePos));
            lines.Add(line);
        }
    }

    /// <param name="learnTalentId">The cell that gets the light.</param>
    public void RefreshShow(int learnTalentId)
    {
        HideEffect();
        eftGo.SetActive(isActive && TalentGridId == learnTalentId);
        buttonImage.SetSprite(IconType.Talent, isActive ? "Ui_Talent_frame_001" : "Ui_Talent_frame_002");
        // White means learned, or free to be learned next as far as the tree goes.
        buttonImage.Color = iconImage.Color = isActive || preIsActive && !mutexIsActive ? Color.White : outOfReach;
        addText.SceneObject.SetActive(isActive);
        // A single line may use the joint answer of preIsActive. With two, each asks for its own
        // requirement, which relies on SetLine having added the left one first.
        if (lines is [var only])
            only.SetLineState(isActive, mutexIsActive, preIsActive);
        else if (lines is [var left, var right])
        {
            left.SetLineState(isActive, mutexIsActive, tree.IsActiveTalent(Cell?.requirePosId1 ?? 0));
            right.SetLineState(isActive, mutexIsActive, tree.IsActiveTalent(Cell?.requirePosId2 ?? 0));
        }
    }

    public void Select(bool isSelected) => Transform.LocalScale = new(isSelected ? SelectedScale : 1);

    public void HideEffect() => eftGo.SetActive(false);

    protected override void OnCreate() => button.onEnableClick.Add(OnClick);

    static int SideOf(int place) =>
        place switch
        {
            Left => -1,
            Right => 1,
            _ => 0,
        };

    void OnClick()
    {
        if (Cell is { } cell)
            TipManager.ShowTalentInfoTip(this.Beside(new(0, TipAbove)), cell, tree, isActive, mutexIsActive, preIsActive);
    }
}
