/*
 * Rebuilds one mesh of sprites from the live particles whenever geometry is asked for. Particles
 * are converted from their system's space to world space before they are batched, so the geometry
 * carries an identity matrix. Bounds are instead gathered in the particles' space and converted
 * once at the end. Both read the same system, and without live particles there is nothing to draw.
 */
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>Draws the <see cref="ParticleSystem"/> on its object, as sprites that face the camera.</summary>
public sealed class ParticleRenderer : Renderer
{
    private static readonly Shader ParticleShader = Shader.Load(typeof(ParticleRenderer), "Particle.glsl");
    private static readonly ShaderProperty LookProperty = "_Look";

    private readonly Mesh _mesh = new("Particles");
    private readonly SpriteBatch _sprites = new();

    public ParticleRenderer() => SharedMaterial = MaterialFor(ParticleLook.Glow);

    public ParticleRenderer(ParticleLook look, BlendMode blending = BlendMode.Alpha) =>
        SharedMaterial = MaterialFor(look).WithBlending(blending);

    /// <summary>Seconds of its flight that a particle is drawn out along: for sparks and jets.</summary>
    public float Streak { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Source is not { Count: > 0 } source)
                return new Bounds(Transform.Position, Vector3.Zero);

            // The inverted start lets the first particle set both corners; the check above ensures
            // that there is one.
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var particle in source.Particles)
            {
                // The full size, not half, also covers a turned square, whose corners lie 0.71
                // sizes out. At size 0.1, velocity (2, 0, 0) and streak 0.05, the reach is 0.2
                // along X and 0.1 along Y and Z.
                var reach = new Vector3(source.SizeOf(particle)) + Vector3.Abs(particle.Velocity) * Streak;
                min = Vector3.Min(min, particle.Position - reach);
                max = Vector3.Max(max, particle.Position + reach);
            }
            return Bounds.FromMinMax(min, max).Transformed(source.ParticlesToWorld);
        }
    }

    internal override VertexLayout Layout => SpriteBatch.Layout;

    /// <summary>
    /// Looked up on first use and then kept; while none is found, each use looks again.
    /// </summary>
    private ParticleSystem? Source => field ??= Get<ParticleSystem>();

    public override Geometry GetGeometry(in CameraView view)
    {
        if (Source is not { Count: > 0 } source)
            return default;

        var toWorld = source.ParticlesToWorld;
        // Size is a single number that the matrix does not touch, so it needs the scale
        // separately.
        var scale = ParticleSystem.ScaleOf(toWorld);
        foreach (ref readonly var particle in source.Particles)
        {
            var centre = toWorld.MultiplyPoint(particle.Position);
            var streak = toWorld.MultiplyVector(particle.Velocity) * Streak;
            _sprites.Add(centre, streak, source.ColourOf(particle), source.SizeOf(particle) * scale, particle.Rotation);
        }
        _sprites.Flush(_mesh, view.Position);
        return new Geometry(_mesh, Matrix4x4.Identity);
    }

    protected override void OnDestroy() => _mesh.Dispose();

    private static Material MaterialFor(ParticleLook look)
    {
        var material = new Material(ParticleShader);
        // The shader gets the look as its enum number, so reordering the looks changes what is
        // drawn.
        material.SetFloat(LookProperty, (float)look);
        return material;
    }
}
