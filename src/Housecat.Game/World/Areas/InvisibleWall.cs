/*
 * Opens a barrier in two stages: collisions end at once, while the visible part fades over the
 * following seconds. OnWake gathers one material from each renderer, and DisableWall then animates
 * a shader distance on them. A call before OnWake would find no materials to fade.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.World.Areas;

/// <summary>A barrier that a task's award takes away for good.</summary>
public sealed class InvisibleWall : Component
{
    private const float FadedDistance = 100f;
    private const float FadeSeconds = 10f;

    private static readonly ShaderProperty Distance = "_Distance";

    /// <summary>The number by which the award names it.</summary>
    public int WallIndex;

    public Renderer[] Renderers = [];
    public Collider[] Colliders = [];
    public ParticleSystem[] Particles = [];

    public Material[] Materials { get; private set; } = [];

    public void DisableWall()
    {
        foreach (var collider in Colliders)
            collider.Enabled = false;
        foreach (var particles in Particles)
            particles.Stop();
        // Each fade begins at the material's own present distance, so walls set up with different
        // values don't jump when it starts.
        foreach (var material in Materials)
            Tweens
                .Value(
                    material.GetFloat(Distance),
                    FadedDistance,
                    FadeSeconds,
                    value => material.SetFloat(Distance, value)
                )
                .For(this);
    }

    protected override void OnWake() => Materials = [.. Renderers.Select(renderer => renderer.Material)];
}
