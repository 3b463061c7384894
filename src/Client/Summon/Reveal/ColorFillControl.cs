/// <summary>Lets a card come out of white. Its clips move the two values, and end with an event that calls <see cref="OnAnimtionComplete"/>.</summary>
public abstract class ColorFillControl : Component
{
    protected const string FillPhase = "_FillPhase";

    /// <summary>While a card is whiter than this, nobody has seen it yet.</summary>
    const float StillHidden = 0.9f;

    /// <summary>1 is all white.</summary>
    public float ColorFillPhase;
    public float ColorAlpha = 1;

    /// <summary>Its first clip is the reveal.</summary>
    public ClipPlayer? anim;

    Action? callBack;

    protected virtual bool IsFilled => true;

    /// <summary>The player is in a hurry: ends the clip, unless they haven't seen the card.</summary>
    public void JumpAnim()
    {
        if (IsFilled && ColorFillPhase > StillHidden)
            return;
        anim!.Stop();
        OnAnimtionComplete();
    }

    public void OnAnimtionComplete() => EventHelper.Instance.Do(callBack);

    /// <summary>Forgets who waits for the clip.</summary>
    public void Clear() => callBack = null;

    protected void Play(Action? action, string? animName)
    {
        callBack = action;
        anim!.Play(animName ?? anim.Clips[0].Name);
    }
}
