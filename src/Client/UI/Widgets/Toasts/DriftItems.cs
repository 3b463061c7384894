/// <summary>One floating message: it rises, fades and destroys itself.</summary>
public abstract class DriftItem : Component
{
    const float Room = 110;
    const float RoomSeconds = 0.2f;

    public UTweenAlpha? Alpha;
    public UTweenPosition? Position;

    protected Vector3 startPos = new(0, -100, 0);
    Action? callBack;

    public void OnFinish()
    {
        EventHelper.Instance.Do(callBack);
        Destroy(SceneObject);
    }

    /// <summary>Moves up, out of the way of a newer message.</summary>
    public void MakeRoom()
    {
        if (Position.IfAlive() is not { } way)
            return;
        var risen = 0f;
        _ = new Tween(
            RoomSeconds,
            t =>
            {
                var step = new Vector3(0, Room * t - risen, 0);
                risen += step.Y;
                way.from += step;
                way.to += step;
            },
            this
        );
    }

    protected void MoveToEnd(Action ac)
    {
        callBack = ac;
        if (Position == null)
            return;
        Position.from = startPos;
        Position.onFinished = OnFinish;
        Position.Play();
        if (Alpha != null)
            Alpha.Play();
    }
}

public class DriftMessageItem : DriftItem
{
    public Text? Text_MessageInfo;

    public DriftMessageItem() => startPos = new(0, -40, 0);

    public void InitInfo(string? context, Action ac)
    {
        Text_MessageInfo!.Content = context ?? "";
        MoveToEnd(ac);
    }
}

/// <summary>A text with a number and a small picture, as for refilled energy.</summary>
public class DriftImageMessageItem : DriftItem
{
    public Text? Text_MessageInfo;
    public Text? numText;
    public Image? energyImg;

    /// <param name="img">"2" shows the mine war's token, all else the energy.</param>
    public void InitInfo(string? context, string numtext, string img, Action ac)
    {
        Text_MessageInfo!.Content = context ?? "";
        numText!.Content = numtext;
        energyImg!.Sprite =
            img == "2"
                ? AssetManager.Instance.LoadSpriteItem(IconType.Token, "icon_token_mine_war")
                : AssetManager.Instance.LoadSpriteItem(IconType.Item, "icon_item_4001");
        MoveToEnd(ac);
    }
}

/// <summary>The icon of an item that was used or won, with its number.</summary>
public class DriftItemMessageItem : DriftItem
{
    public Image? Image_Icon;
    public Text? Text_Num;

    public DriftItemMessageItem() => startPos = new(0, 200, 0);

    public void InitInfo(string iconName, string num, Action ac)
    {
        var icon = AssetManager.Instance.LoadSpriteItem(IconType.Token, iconName);
        Image_Icon!.Sprite = icon;
        Image_Icon.SceneObject.SetActive(icon != null);
        Text_Num!.Content = num;
        MoveToEnd(ac);
    }
}
