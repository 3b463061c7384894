/// <summary>Lets the particles of its object gather, then pulls them to a target.</summary>
public class ParMove : Component
{
    const float StepSeconds = 0.016f;
    const float StartHeight = 40;
    const int StartWidth = 84;

    /// <summary>Way of a particle in one step.</summary>
    public float speed = 18;

    /// <summary>Particles to wait for before they fly.</summary>
    public int RoundNum = 5;

    /// <summary>Runs once when the last particle is gone.</summary>
    public Action? CallBack;

    Particles par = null!;
    Transform? target;
    bool isCanPlay;

    /// <summary>The particles live around the target from now on.</summary>
    public void SetTarget(Transform transform)
    {
        target = transform;
        isCanPlay = false;
        par.Space = transform;
        par.Clear();
    }

    public void Play()
    {
        if (par.IsAlive)
            return;
        par.Clear();
        par.Play();
    }

    public void DoCallBackAction()
    {
        var action = CallBack;
        CallBack = null;
        action?.Invoke();
    }

    protected override void OnCreate() =>
        par = GetComponent<Particles>() ?? throw new InvalidOperationException($"'{Name}' has no particles to move.");

    protected override void OnUpdate()
    {
        if (target == null)
            return;
        if (!par.IsAlive)
            DoCallBackAction();
        else if (isCanPlay)
            Fly();
        else if (par.Count >= RoundNum)
            Begin();
    }

    void Begin()
    {
        isCanPlay = true;
        for (var i = 0; i < par.Count; i++)
            par.All[i].Position += new Vector2(MathUtil.Chance.Next(StartWidth + 1), i * StartHeight);
    }

    void Fly()
    {
        var way = speed * MathF.Max(MathF.Floor(Clock.Delta / StepSeconds), 1);
        foreach (ref var particle in par.All)
        {
            var distance = particle.Position.Length();
            particle.Position *= distance <= way ? 0 : 1 - way / distance;
        }
    }
}
