/// <summary>The sound of cards that are riffled or turned.</summary>
public class TarotPlaySound : Component
{
    const int CardSound = 8;

    public void PlaySound() => SoundManager.Instance.PlaySound(CardSound);
}
