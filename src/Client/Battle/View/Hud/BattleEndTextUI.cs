/// <summary>The word on the sign that drops over an ended battle. It has a clip of its own that moves as the sign does.</summary>
public class BattleEndTextUI : Component
{
    public ClipPlayer anim = null!;
    public Text text = null!;

    public void SetText([TextKey] string keyId) => text.Content = TextOf(keyId).ToUpperInvariant();

    public void PlayAnim()
    {
        SceneObject.SetActive(true);
        anim.Play("drop");
    }
}
