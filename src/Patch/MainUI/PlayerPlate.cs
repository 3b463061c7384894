/*
 * Binds the player's corner of the HUD once, in the constructor, and rewrites all of it from
 * PlayerModel on each Refresh. Four events lead to that one method, so no handler needs to know
 * what has changed. The window that owns this part calls it as well whenever it is shown.
 */
using System.Globalization;

namespace Hot_Project;

/// <summary>Portrait, name, level and experience; opens the profile.</summary>
sealed class PlayerPlate : HudPart
{
    readonly Image head;
    readonly Text name;
    readonly Text level;
    readonly Transform experience;

    public PlayerPlate(UIView hud)
    {
        head = hud.Bind<Image>("Rect_Top/Button_Player/Image_Head");
        name = hud.Bind<Text>("Rect_Top/Text_PlayerName");
        level = hud.Bind<Text>("Rect_Top/Button_Player/Level/Text_Level");
        experience = hud.Bind<Transform>("Rect_Top/Button_Player/Experience/Track/Fill");
        hud.BindButton("Rect_Top/Button_Player", () => WindowManager.ShowWindow(WindowType.Window_SetNameAndHead));
        events.Add(ApplicationCMD.REFRESH_TOKEN, Refresh);
        events.Add(ApplicationCMD.CHANGE_PLAYER_INFO, Refresh);
        events.Add(ApplicationCMD.SCHumanUpdate, Refresh);
        events.Add(ApplicationCMD.CheckMainUIFunctionBtnOpen, Refresh);
    }

    public override void Refresh()
    {
        var player = PlayerModel.Instance;
        // Without a head name the sprite becomes null, and the next line then switches the image
        // off instead of leaving an old portrait.
        head.Sprite = player.HeadName is { } sprite ? AssetManager.Instance.LoadSpriteItem(IconType.HeroPhoto, sprite) : null;
        head.Enabled = head.Sprite != null;
        name.ShowName(player.Name);
        // On a map it would lie among the names of the places.
        name.SceneObject.SetActive(Windows_MainUIScript.IsHome);
        level.Content = player.Level.ToString(CultureInfo.InvariantCulture);
        HudBar.SetShare(experience, player.LevelShare);
    }
}
