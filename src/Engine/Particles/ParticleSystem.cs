using System.Numerics;
using Engine.Drawing;

namespace Engine.Particles;

/// <summary>Sends out small pictures in the plane of its object; they fly, change and vanish. Lengths are in the object's units.</summary>
public sealed class ParticleSystem : PaintedRenderer
{
    private const int MostParticles = 2000;
    private const float LongestStep = 1f / 30f;
    private const float ShortestLife = 0.01f;

    private static readonly StaticState<int> Created = new(() => 0);

    private readonly TriangleMesh mesh = new();
    private readonly int seed = Created.Value++;
    private Random random;
    private Particle[] particles = [];
    private int count;
    private float owed;
    private Matrix4x4 lastPlace;

    public ParticleSystem() => random = new Random(seed);

    /// <summary>Seconds for which particles are sent out. After that the system stops or, if it loops, starts again.</summary>
    public float Duration { get; set; } = 5f;

    public bool Loops { get; set; } = true;

    public bool PlaysOnStart { get; set; } = true;

    /// <summary>Whether the system sends out new particles while it plays.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Particles sent out per second.</summary>
    public float Rate { get; set; } = 10f;

    public List<ParticleBurst> Bursts { get; set; } = [];

    /// <summary>The largest number of particles at a time. While it is reached, no new ones appear.</summary>
    public int Capacity { get; set; } = 200;

    /// <summary>The pictures for the particles, chosen at random. All must be on the same texture.</summary>
    public List<Sprite> Sprites { get; set; } = [];

    public MinMaxCurve StartLife { get; set; } = new();

    public MinMaxCurve StartSpeed { get; set; } = new();

    public MinMaxCurve StartSize { get; set; } = new() { Multiplier = 0.2f };

    /// <summary>How fast the particles rotate, in degrees per second.</summary>
    public MinMaxCurve StartSpin { get; set; } = new() { Multiplier = 0f };

    public MinMaxGradient StartColor { get; set; } = new();

    /// <summary>The downward acceleration, in units per second squared.</summary>
    public float Gravity { get; set; }

    /// <summary>The largest distance from the object's position at which particles appear.</summary>
    public float Radius { get; set; }

    /// <summary>The angle in degrees, centred on the object's up direction, into which particles fly; 360 means all directions.</summary>
    public float Spread { get; set; } = 360f;

    /// <summary>Whether flying particles follow the object when it moves; otherwise they stay where they are.</summary>
    public bool MovesWithObject { get; set; }

    /// <summary>A factor for the size of a particle, over its life from 0 to 1.</summary>
    public Curve SizeOverLife { get; set; } = Curve.Constant(1f);

    public Gradient ColorOverLife { get; set; } = new((0f, Color.White));

    /// <summary>Seconds since the system, or its present loop, started.</summary>
    [NotAuthored]
    public float Time { get; set; }

    public bool IsPlaying { get; private set; }

    public int ParticleCount => count;

    public override Bounds Bounds
    {
        get
        {
            var area = new Rect(-Radius, -Radius, Radius * 2f, Radius * 2f);
            for (var i = 0; i < count; i++)
            {
                var (at, size) = (particles[i].Position, particles[i].Size);
                area = Rect.FromEdges(
                    MathF.Min(area.XMin, at.X - size), MathF.Min(area.YMin, at.Y - size), MathF.Max(area.XMax, at.X + size), MathF.Max(area.YMax, at.Y + size));
            }

            return Bounds.OfPlane(area, Transform.LocalToWorld);
        }
    }

    public void Play(bool withChildren = true)
    {
        ForEach(withChildren, static system =>
        {
            if (!system.IsPlaying && !system.Loops && system.Time >= system.Duration)
                system.Time = 0f;
            system.IsPlaying = true;
        });
    }

    /// <summary>Stops sending out particles. Flying particles remain unless <paramref name="clear"/> is set.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        ForEach(withChildren, static system => (system.IsPlaying, system.Time) = (false, 0f));
        if (clear)
            Clear(withChildren);
    }

    public void Clear(bool withChildren = true)
    {
        ForEach(withChildren, static system => (system.count, system.owed) = (0, 0f));
        MarkChanged();
    }

    /// <summary>
    /// Restarts the system and simulates the given time at once, always with the same result.
    /// After that it does not go on until played.
    /// </summary>
    public void Simulate(float seconds, bool withChildren = true)
    {
        Clear(withChildren);
        if (withChildren)
        {
            foreach (var system in this.GetAllInChildren<ParticleSystem>(includeInactive: true))
                system.RunAhead(seconds);
        }
        else
        {
            RunAhead(seconds);
        }
    }

    protected internal override void Draw(DrawContext context)
    {
        if (count == 0)
            return;

        mesh.Clear();
        var coarsest = float.PositiveInfinity;
        for (var i = 0; i < count; i++)
            coarsest = MathF.Min(coarsest, AddTo(mesh, particles[i]));
        mesh.TexelsPerUnit = coarsest;
        context.DrawTriangles(Transform.LocalToWorld, mesh, Sprites.Count > 0 ? Sprites[0].Texture : null, Color.White, SharedMaterial);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        lastPlace = Transform.LocalToWorld;
        if (PlaysOnStart)
            IsPlaying = true;
    }

    protected override void OnFrame()
    {
        if ((!IsPlaying && count == 0) || App.Clock.DeltaTime == 0f)
            return;

        var wasSeen = count > 0;
        if (!MovesWithObject)
            StayBehind();
        for (var left = App.Clock.DeltaTime; left > 0f; left -= LongestStep)
            Step(MathF.Min(left, LongestStep));
        if (wasSeen || count > 0)
            MarkChanged();
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        mesh.Dispose();
    }

    private void ForEach(bool withChildren, Action<ParticleSystem> work)
    {
        if (!withChildren)
        {
            work(this);
            return;
        }

        foreach (var system in this.GetAllInChildren<ParticleSystem>(includeInactive: true))
            work(system);
    }

    private void RunAhead(float seconds)
    {
        random = new Random(seed);
        Time = 0f;
        IsPlaying = true;
        lastPlace = Transform.LocalToWorld;
        for (var left = seconds; left > 0f; left -= LongestStep)
            Step(MathF.Min(left, LongestStep));
        IsPlaying = false;
    }

    /// <summary>Moves the flying particles against the object's own movement, so that they stay in place in the world.</summary>
    private void StayBehind()
    {
        var place = Transform.LocalToWorld;
        if (place == lastPlace)
            return;

        if (Matrix4x4.Invert(place, out var toLocal))
        {
            var back = lastPlace * toLocal;
            for (var i = 0; i < count; i++)
            {
                ref var particle = ref particles[i];
                particle.Position = Vector2.Transform(particle.Position, back);
                particle.Velocity = Vector2.TransformNormal(particle.Velocity, back);
            }
        }

        lastPlace = place;
    }

    private void Step(float seconds)
    {
        for (var i = count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--count];
                continue;
            }

            particle.Velocity.Y -= Gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
        }

        if (IsPlaying)
            Advance(seconds);
    }

    private void Advance(float seconds)
    {
        var before = Time;
        Time += seconds;
        if (Emits)
        {
            owed += Rate * seconds;
            foreach (var burst in Bursts)
            {
                if (burst.Time >= before && burst.Time < Time && burst.Time < Duration)
                    owed += burst.Count;
            }
        }

        for (owed = MathF.Min(owed, MostParticles); owed >= 1f; owed--)
            SendOut();

        if (Time < Duration)
            return;

        Time = Loops ? Time - Duration : Duration;
        IsPlaying = Loops;
    }

    private void SendOut()
    {
        var most = Math.Clamp(Capacity, 0, MostParticles);
        if (count >= most)
            return;
        if (particles.Length < most)
            Array.Resize(ref particles, most);

        var time = Duration > 0f ? Time / Duration : 0f;
        var angle = (90f + (random.NextSingle() - 0.5f) * Spread) * Maths.DegreesToRadians;
        var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        particles[count++] = new Particle
        {
            Position = direction * Radius * MathF.Sqrt(random.NextSingle()),
            Velocity = direction * Choose(StartSpeed, time),
            Life = MathF.Max(ShortestLife, Choose(StartLife, time)),
            Size = Choose(StartSize, time),
            Spin = Choose(StartSpin, time) * Maths.DegreesToRadians,
            Color = StartColor.Evaluate(time, random.NextSingle()),
            Picture = random.Next(Math.Max(1, Sprites.Count)),
        };
    }

    private float Choose(MinMaxCurve range, float time) => range.Evaluate(time, random.NextSingle());

    /// <summary>Adds a particle to the mesh; returns the number of texture pixels per unit.</summary>
    private float AddTo(TriangleMesh target, in Particle particle)
    {
        var part = particle.Age / particle.Life;
        var color = particle.Color * ColorOverLife.Evaluate(part);
        var (min, max, shape) = (Vector2.Zero, Vector2.Zero, Vector2.One);
        if (particle.Picture < Sprites.Count)
        {
            var sprite = Sprites[particle.Picture];
            (min, max) = SpriteMesh.TextureCorners(sprite);
            shape = sprite.Area.Size / MathF.Max(sprite.Area.Width, sprite.Area.Height);
        }

        var (sin, cos) = MathF.SinCos(particle.Turn);
        var half = particle.Size * SizeOverLife.Evaluate(part) / 2f;
        var across = new Vector2(cos, sin) * half * shape.X;
        var up = new Vector2(-sin, cos) * half * shape.Y;
        var first = target.AddVertex(particle.Position - across - up, min, color);
        target.AddVertex(particle.Position - across + up, new Vector2(min.X, max.Y), color);
        target.AddVertex(particle.Position + across + up, max, color);
        target.AddVertex(particle.Position + across - up, new Vector2(max.X, min.Y), color);
        target.AddTriangle(first, first + 1, first + 2);
        target.AddTriangle(first, first + 2, first + 3);
        return MathF.Abs(max.X - min.X) / (2f * half * shape.X);
    }
}
