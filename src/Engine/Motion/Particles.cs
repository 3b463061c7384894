/*
 * Emits sprites from a point, disc, ring or line, moves them and paints them in one batch. Play
 * resets the clock and the number of particles due; OnUpdate then lets Emit add to the live list,
 * moves what is in it and drops what has outlived its time, and Draw turns the rest into parallel
 * arrays for the painter. Positions and velocities are kept in this object's space, or in that of
 * Space if set, so New converts into it and Draw converts back. Until Draw, y points up and angles
 * are in degrees.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// Where a new particle starts around the object's origin; its flight direction does not depend on
/// it.
/// </summary>
public enum EmitShape
{
    Point,
    Circle,
    Ring,
    Line,
}

/// <summary>Many small pictures that come, fly and go.</summary>
public class Particles : Renderer
{
    /// <summary>A live particle. Places are in the units of the space it flies in.</summary>
    public struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Age;
        public float Lifetime;
        public float Size;
        public float Angle;
        public float Spin;
    }

    readonly List<Particle> live = [];
    TextureHold hold;
    SKRect[] areas = [];
    SKRotationScaleMatrix[] places = [];
    SKColor[] tints = [];
    Random random = Random.Shared;
    float time;
    /// <summary>
    /// Particles due but not yet made, with the fraction carried over. At Rate 10 and updates of
    /// 0.016 s it grows by 0.16, so the seventh update reaches 1.12, makes one and keeps 0.12.
    /// </summary>
    float owed;

    public Sprite? Sprite;
    public bool PlayOnEnable = true;
    public bool Loop = true;

    /// <summary>Seconds in which particles come.</summary>
    public float Duration = 1;
    public float StartDelay;

    /// <summary>Particles a second.</summary>
    public float Rate = 10;

    /// <summary>Particles that come at once at the beginning.</summary>
    public int Burst;
    public int Maximum = 200;

    /// <summary>Smallest and largest value, drawn for each particle.</summary>
    public Vector2 Lifetime = new(1, 1);
    public Vector2 Speed = new(100, 100);
    public Vector2 StartSize = new(1, 1);
    public Vector2 StartAngle;
    public Vector2 Spin;

    /// <summary>Degrees, 0 to the right, 90 up; particles fly within the spread around it.</summary>
    public float Direction = 90;
    /// <summary>
    /// Degrees to either side: 90 with a spread of 30 gives 60 to 120.
    /// </summary>
    public float Spread = 30;
    /// <summary>
    /// Applied along the axes of the space the particles fly in, so with Space set it does not turn
    /// with this object.
    /// </summary>
    public Vector2 Gravity;

    /// <summary>Share of the speed that is lost in a second.</summary>
    public float Drag;
    public EmitShape Shape;

    /// <summary>Radius, or half the line.</summary>
    public float ShapeSize;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Size at the end of the life, as a share of that at its start.</summary>
    public float EndSize = 1;

    /// <summary>Shares of the life in which a particle fades in and out.</summary>
    public float FadeIn;
    public float FadeOut = 0.3f;

    /// <summary>Light that is added to what lies below.</summary>
    public bool Additive;

    /// <summary>Particles fly in the space of this object instead of moving along with their own.</summary>
    public Transform? Space;
    public bool Unscaled;

    public bool IsEmitting { get; private set; }

    /// <summary>Still emits, or shows particles.</summary>
    public bool IsAlive => IsEmitting || live.Count > 0;

    public int Count => live.Count;

    /// <param name="withChildren">Those below it too.</param>
    public void Play(bool withChildren = true)
    {
        // Negative time is the delay still to wait. Live particles are not cleared, so a restart
        // mixes with them.
        time = -StartDelay;
        owed = Burst;
        IsEmitting = true;
        // Seeding by the object's id repeats the same series of draws on every start; reordering
        // the draws in New changes the effect's look.
        random = new(InstanceId);
        ForChildren(withChildren, static p => p.Play(false));
    }

    /// <summary>No new ones come; those that live fly on.</summary>
    public void Stop(bool withChildren = true)
    {
        IsEmitting = false;
        ForChildren(withChildren, static p => p.Stop(false));
    }

    public void Clear(bool withChildren = true)
    {
        live.Clear();
        ForChildren(withChildren, static p => p.Clear(false));
    }

    /// <summary>The live particles, to be read and moved.</summary>
    public Span<Particle> All => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(live);

    protected internal override void OnRestored() => hold.Set(Sprite?.Texture);

    protected internal override void OnEnable()
    {
        if (PlayOnEnable)
            Play(withChildren: false);
    }

    protected internal override void OnDisable()
    {
        IsEmitting = false;
        live.Clear();
    }

    protected internal override void OnUpdate()
    {
        var delta = Unscaled ? Clock.UnscaledDelta : Clock.Delta;
        if (IsEmitting)
            Emit(delta);
        // Taken after Emit, because adding to the list may move its storage and leave the span on
        // the old one.
        var particles = All;
        var alive = 0;
        for (var i = 0; i < particles.Length; i++)
        {
            var p = particles[i];
            p.Age += delta;
            if (p.Age >= p.Lifetime)
                continue;
            // The factor stops at 0, so a long update halts a particle instead of reversing it:
            // Drag 20 over 0.1 s would give -1.
            p.Velocity = (p.Velocity + Gravity * delta) * MathF.Max(1 - Drag * delta, 0);
            p.Position += p.Velocity * delta;
            p.Angle += p.Spin * delta;
            // Survivors close up towards the front in their old order. The write index never
            // passes the read index, so nothing unread is overwritten.
            particles[alive++] = p;
        }
        live.RemoveRange(alive, live.Count - alive);
    }

    internal override void LetGo() => hold.Set(null);

    protected internal override void Draw(Painter painter)
    {
        hold.Set(Sprite?.Texture);
        if (live.Count == 0 || Sprite is not { } sprite || sprite.For(scale: 1) is not { } copy)
            return;
        if (places.Length < live.Count)
        {
            areas = new SKRect[Room];
            places = new SKRotationScaleMatrix[Room];
            tints = new SKColor[Room];
        }
        var area = copy.Find(sprite.Area);
        var toOwn = Space == null ? Matrix4x4.Identity : Space.LocalToWorld * Transform.WorldToLocal;
        // Runs over the whole arrays, not just the live count, since DrawMany receives them whole;
        // the tail gets zero scale and a clear tint so that old particles do not reappear.
        for (var i = 0; i < places.Length; i++)
        {
            if (i >= live.Count)
            {
                areas[i] = area;
                places[i] = default;
                tints[i] = default;
                continue;
            }
            var p = live[i];
            var share = p.Age / p.Lifetime;
            // The lower of two ramps, where a share of 0 switches a ramp off and avoids dividing
            // by it. With FadeIn 0.2 and FadeOut 0.3, a life share of 0.1 gives 0.5, and so does
            // 0.85.
            var fade = MathF.Min(FadeIn > 0 ? share / FadeIn : 1, FadeOut > 0 ? (1 - share) / FadeOut : 1);
            var tint = Color.Lerp(StartColor, EndColor, share) * Color;
            var position = Space == null ? p.Position : Vector2.Transform(p.Position, toOwn);
            var size = p.Size * (1 + (EndSize - 1) * share) / sprite.Density;
            areas[i] = area;
            tints[i] = Painter.ToSkia(tint.WithAlpha(tint.A * Math.Clamp(fade, 0, 1) * painter.Alpha));
            // Skia's y points down, hence the negated angle and y; the anchor is the middle of the
            // picture.
            places[i] = SKRotationScaleMatrix.Create(
                size,
                -p.Angle * MathF.PI / 180,
                position.X,
                -position.Y,
                area.Width / 2,
                area.Height / 2
            );
        }
        painter.DrawMany(copy.Image, areas, places, tints, Additive);
    }

    /// <summary>
    /// Powers of two from 16 up, so 17 particles get 32 places and a growing count seldom
    /// reallocates.
    /// </summary>
    int Room => Math.Max(16, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)live.Count));

    void Emit(float delta)
    {
        time += delta;
        if (time < 0)
            return;
        // In the update that ends the delay, only the part after it counts: 0.1 s that brings time
        // to 0.04 earns 0.04 s of particles.
        owed += Rate * MathF.Min(delta, time);
        // What exceeds Maximum is still paid off, so it is dropped rather than made up for later.
        for (; owed >= 1; owed--)
            if (live.Count < Maximum)
                live.Add(New());
        if (time < Duration)
            return;
        if (!Loop)
        {
            IsEmitting = false;
            return;
        }
        time = Duration > 0 ? time % Duration : 0;
        // This burst comes out in the next update, and just once even if a long update spanned
        // several rounds.
        owed += Burst;
    }

    Particle New()
    {
        // The square root in the circle case below spreads starts evenly over the disc; without it
        // they would crowd at the centre.
        var angle = (Direction + (random.NextSingle() - 0.5f) * 2 * Spread) * MathF.PI / 180;
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var around = random.NextSingle() * MathF.Tau;
        var origin = Shape switch
        {
            EmitShape.Circle => new Vector2(MathF.Cos(around), MathF.Sin(around)) * ShapeSize * MathF.Sqrt(random.NextSingle()),
            EmitShape.Ring => new Vector2(MathF.Cos(around), MathF.Sin(around)) * ShapeSize,
            EmitShape.Line => new Vector2((random.NextSingle() * 2 - 1) * ShapeSize, 0),
            _ => Vector2.Zero,
        };
        var velocity = way * Draw(Speed);
        if (Space != null)
        {
            var toSpace = Transform.LocalToWorld * Space.WorldToLocal;
            origin = Vector2.Transform(origin, toSpace);
            // Turned and scaled like the origin, but without the translation, which must not add
            // to a speed.
            velocity = Vector2.TransformNormal(velocity, toSpace);
        }
        return new()
        {
            Position = origin,
            Velocity = velocity,
            Lifetime = MathF.Max(Draw(Lifetime), 0.01f),
            Size = Draw(StartSize),
            Angle = Draw(StartAngle),
            Spin = Draw(Spin),
        };
    }

    float Draw(Vector2 range) => range.X + (range.Y - range.X) * random.NextSingle();

    /// <summary>
    /// Callers have already acted on this emitter, so it is left out; they pass false on so that
    /// children do not walk their own trees again.
    /// </summary>
    void ForChildren(bool wanted, Action<Particles> action)
    {
        if (!wanted)
            return;
        foreach (var particles in SceneObject.GetComponentsBelow<Particles>(includeInactive: true))
            if (!ReferenceEquals(particles, this))
                action(particles);
    }
}
