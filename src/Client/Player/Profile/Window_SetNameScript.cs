using Orvex.Net;

/// <summary>A new player's name and face. The tutorial opens and closes it.</summary>
public class Window_SetNameScript : BoundWindow
{
    const int Faces = 6;

    public struct Param
    {
        /// <summary>Stands in the field at first; empty for the name that the player has.</summary>
        public string? Name;

        /// <summary>The scene behind it: an icon set with a picture of the same name, and a front layer that ends in "_1".</summary>
        public string? IconName;
    }

    NameField nameField = null!;
    Image Image_NowHead = null!;
    Image BgImage = null!;
    Image Top = null!;
    Transform Rect_Head = null!;
    AvatarChoice choice;

    /// <summary>Nobody goes on without a name.</summary>
    public override bool IsAutoClose => false;

    Param param => Data as Param? ?? default;

    protected override void bindingData()
    {
        nameField = Bind<NameField>("Rect_Name");
        Image_NowHead = Bind<Image>("Image_HeadBg/Rect_NowHead/Image_NowHead");
        Rect_Head = Bind<Transform>("Image_HeadBg/Rect_Head");
        BgImage = Bind<Image>("BgImage");
        Top = Bind<Image>("BgImage/Top");
        var confirm = BindButton("GameButton_ConFirm", Confirm);
        nameField.InputField_Name.OnSubmit.Add(_ => confirm.ExecuteClickEvent());
    }

    protected override void initUI()
    {
        nameField.Show(param.Name);
        Show(AvatarChoice.Own);
        BgImage.Enabled = Top.Enabled = false;
        if (Enum.TryParse<IconType>(param.IconName, out var scene))
            AssetManager.Instance.LoadOneSpriteAsync(scene, AssetType.IconObjectDictionary, _ => ShowScene(scene));
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void ShowScene(IconType scene)
    {
        if (!IsOpen)
            return;
        BgImage.Sprite = AssetManager.Instance.LoadSpriteItem(scene, $"{scene}");
        Top.Sprite = AssetManager.Instance.LoadSpriteItem(scene, $"{scene}_1");
        BgImage.Enabled = BgImage.Sprite != null;
        Top.Enabled = Top.Sprite != null;
    }

    void Show(AvatarChoice look)
    {
        choice = look;
        Image_NowHead.Sprite = CommonUtil.GetPlayerIcon(look.SelctSn);
        AvatarCell.Fill(Rect_Head, HeadItemScript.GetHeadItemScript, ConfHeadPhoto.array.GetRange(1, Faces), look, face =>
            Show(look.With(face))
        );
    }

    void Confirm()
    {
        if (!nameField.Check())
            return;
        if (GuideDataManager.IsUseLocalData)
        {
            // The server hears of both when the tutorial ends.
            GuideOfflineManager.SetNameAndAvatar(nameField.Typed, choice.SelctSn);
            SCAccountHandler.OnChangeNameSuccess();
            return;
        }
        Net.Send(new CSChangeName { name = nameField.Typed }, true);
        Net.Send(new CSChangeAvatar { avatarSn = choice.SelctSn, avatarInfo = PlayerAvatarModel.Instance.AvatarInfo }, true);
    }
}
