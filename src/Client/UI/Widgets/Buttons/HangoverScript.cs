/// <summary>Draws a trail of light behind the finger while its object is held, in the colour of an element.</summary>
public class HangoverScript : Component, IPointerDown, IPointerUp
{
    const string EffectPath = "Assets/GameAssets/EffectForBattle/{0}";

    /// <summary>Carries the trail and follows the finger.</summary>
    public Transform? pos;

    /// <summary>The element, 1 to 5.</summary>
    public int relation;

    SceneObject? effect;
    Particles? particles;
    bool isDrag;

    public string effectName => $"effect_tuodong_{Elements.ColourOf(relation)}";

    public void InitData(int relation)
    {
        this.relation = relation;
        setEffect();
    }

    /// <summary>Drops the trail; the next press makes a new one.</summary>
    public void setEffect()
    {
        effect = null;
        particles = null;
        EngineUtil.ClearChildrenImmediate(pos!);
    }

    public void OnPointerDown(PointerEvent e) => isDrag = true;

    public void OnPointerUp(PointerEvent e) => isDrag = false;

    protected override void OnDisable() => isDrag = false;

    protected override void OnUpdate()
    {
        if (!isDrag)
        {
            if (particles != null)
                particles.Loop = false;
            return;
        }
        if (effect == null)
        {
            MakeEffect();
            return;
        }
        if (particles != null)
        {
            particles.Loop = true;
            if (!particles.IsEmitting)
                particles.Play();
        }
        if (pos!.Parent is { } parent && HitTest.ToLocal(parent, PointerInput.Position) is { } point)
            pos.LocalPosition = new(point, 0);
        pos.SceneObject.SetActive(true);
    }

    /// <summary>Hidden for a frame, so that it doesn't flash at its old place.</summary>
    void MakeEffect()
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(string.Format(EffectPath, effectName), ".prefab");
        if (template == null)
        {
            isDrag = false;
            return;
        }
        effect = template.Copy(pos);
        particles = effect.GetComponentBelow<Particles>(includeInactive: true);
        pos!.SceneObject.SetActive(false);
    }
}
