/// <summary>A page of emoji; each child is a button for one.</summary>
public class ChatEmojiItem : Component
{
    public void Init(int page)
    {
        foreach (var (index, button) in Transform.Children.Index())
        {
            // Numbers start at 1 and run on from page to page: with 20 children, the first button
            // of page 1 asks for 1 * 20 + 0 + 1 = 21. A button without an entry is hidden and gets
            // no handler.
            var emoji = ConfEmoji.Get(page * Transform.ChildCount + index + 1);
            button.SceneObject.SetActive(emoji != null);
            if (emoji == null)
                continue;
            button.Bind<Image>("Image").SetSprite(IconType.Chat, emoji.imageName);
            button
                .GetComponent<GameButton>()!
                .onEnableClick.Add(() => NotificationManager.Instance.Notify(ApplicationCMD.CHAT_CLICK_EMOJI, emoji.sn));
        }
    }
}
