/// <summary>Opens as many sacks or crates as the player chooses; at first as many as fit into the store.</summary>
public class Window_BagUseItem1Script : OpenGoodsWindow
{
    public struct Param
    {
        public int itemId;
    }

    Text countText = null!;
    UIButton AddButton = null!;
    UIButton DelButton = null!;
    int m_CurAddNum = 1;
    int m_AddMaxNum = 1;

    protected override int ItemId => DataAs<Param>().itemId;

    protected override int Count => m_CurAddNum;

    /// <summary>
    /// Widened to long before multiplying, so that a large addNum times the count can't overflow
    /// int.
    /// </summary>
    protected override long Gain => (long)(Item?.addNum ?? 0) * m_CurAddNum;

    protected override long Shown => Stored + Gain;

    protected override void bindingData()
    {
        base.bindingData();
        countText = Bind<Text>("Rect_Nums/Rect_Num/Text");
        AddButton = BindStep(Bind<UIButton>("Rect_Nums/AddButton"), 1);
        DelButton = BindStep(Bind<UIButton>("Rect_Nums/DelButton"), -1);
    }

    protected override void initUI()
    {
        // The free room counted in items: capacity 1000, stored 750 and addNum 100 give 2.5. An
        // overfull store counts as no room, and the divisor is at least 1.
        var fitting = (double)Math.Max(0, Capacity - Stored) / Math.Max(1, Item?.addNum ?? 1);
        // Rounded down so that the first choice fits whole: 2.5 gives 2. It is still 1 when not
        // even one fits.
        m_CurAddNum = (int)Math.Max(1, Math.Min(Math.Floor(fitting), Owned));
        // Rounded up so that one last item may overshoot and fill the store: 2.5 gives 3, if that
        // many are owned.
        m_AddMaxNum = (int)Math.Max(1, Math.Min(Math.Ceiling(fitting), Owned));
        base.initUI();
    }

    protected override void Refresh()
    {
        base.Refresh();
        countText.Content = $"{m_CurAddNum}";
        ShaderManager.SetEffect(AddButton.SceneObject, m_CurAddNum < m_AddMaxNum ? ShaderType.None : ShaderType.ImageGray);
        ShaderManager.SetEffect(DelButton.SceneObject, m_CurAddNum > 1 ? ShaderType.None : ShaderType.ImageGray);
    }

    UIButton BindStep(UIButton button, int step)
    {
        button.OnClick.Add(Step);
        button.onPress.Add(
            (isHeld, _) =>
            {
                // The event also reports the end of a hold, which must not count as a step.
                if (isHeld)
                    Step();
            }
        );
        return button;

        void Step()
        {
            // Clamp throws when its upper bound is below 1, so initUI keeps m_AddMaxNum at 1 or
            // more.
            m_CurAddNum = Math.Clamp(m_CurAddNum + step, 1, m_AddMaxNum);
            Refresh();
        }
    }
}
