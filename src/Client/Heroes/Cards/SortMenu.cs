/// <summary>A button that names a list's order, and the menu that it opens. Each entry is called like the order it stands for.</summary>
public class SortMenu : Component
{
    public GameButton gameButton_SortSelect = null!;
    public GameButton gameButton_SortBg = null!;
    public Transform gameObject_Sort = null!;
    public Text Text_Order = null!;

    /// <summary>Wires the menu, once.</summary>
    public void Init<TOrder>(Action<TOrder> sort)
        where TOrder : struct, Enum
    {
        gameButton_SortSelect.onEnableClick.Add(sortList);
        gameButton_SortBg.GetComponent<TapToClose>()!.Closed = closeSort;
        foreach (var entry in gameObject_Sort.Children)
        {
            var order = Enum.Parse<TOrder>(entry.Name);
            foreach (var look in entry.Children)
                look.GetComponent<GameButton>()!.onEnableClick.Add(() => sort(order));
        }
    }

    /// <summary>Marks the order that the list has now, and closes the menu.</summary>
    public void Show(Enum order)
    {
        closeSort();
        setBottonState(order);
    }

    void setBottonState(Enum order)
    {
        foreach (var entry in gameObject_Sort.Children)
        {
            var isCurrent = entry.Name == order.ToString();
            entry.Children.First().SceneObject.SetActive(!isCurrent);
            entry.Children.Last().SceneObject.SetActive(isCurrent);
            if (isCurrent)
                Text_Order.SetI18N(entry.SceneObject.GetComponentBelow<LanguageText>(includeInactive: true)!.LanguageListID);
        }
    }

    void sortList() => SetOpen(true);

    void closeSort() => SetOpen(false);

    void SetOpen(bool isOpen)
    {
        gameObject_Sort.SceneObject.SetActive(isOpen);
        gameButton_SortBg.SceneObject.SetActive(isOpen);
    }
}
