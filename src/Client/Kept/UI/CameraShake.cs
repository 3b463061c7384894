/// <summary>Shakes the objects below it up and down; the position tweens on them say how fast.</summary>
public class CameraShake : Component
{
    const float Fading = 0.6f;

    /// <summary>Seconds of a shake that names none.</summary>
    public float m_duration;

    UTweenPosition[] m_shakeAnims = [];
    float old_off_y;
    float set_off_y;
    float set_time;

    /// <param name="duration">0 for the usual one.</param>
    /// <param name="off_y">How far it goes; 0 for the usual way.</param>
    public void SetPlayShake(float delayTime, float duration, float off_y)
    {
        set_time = duration == 0 ? m_duration : duration;
        set_off_y = off_y == 0 ? old_off_y : off_y;
        Play(delayTime);
    }

    public void Play(float delay)
    {
        for (var i = 0; i < m_shakeAnims.Length; i++)
        {
            var shake = m_shakeAnims[i];
            var way = i < 2 ? set_off_y : -set_off_y;
            shake.from.Y = way;
            shake.to.Y = -way;
            shake.m_delay = delay;
            shake.PlayForward();
        }
        CancelCalls();
        CallLater(Slow, set_time - 0.2f + delay);
        CallLater(Slow, set_time - 0.1f + delay);
        CallLater(Stop, set_time + delay);
    }

    public void Slow()
    {
        foreach (var shake in m_shakeAnims)
        {
            shake.from.Y *= Fading;
            shake.to.Y *= Fading;
        }
    }

    public void Stop()
    {
        foreach (var shake in m_shakeAnims)
        {
            shake.Enabled = false;
            shake.Transform.LocalPosition = Vector3.Zero;
        }
    }

    protected override void OnCreate()
    {
        m_shakeAnims = [.. SceneObject.GetComponentsBelow<UTweenPosition>(includeInactive: true)];
        if (m_shakeAnims.Length > 0)
            old_off_y = m_shakeAnims[0].from.Y;
        set_time = m_duration;
        set_off_y = old_off_y;
        Stop();
    }
}
