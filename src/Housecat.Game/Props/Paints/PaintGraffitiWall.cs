using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Paints;

/// <summary>
/// A wall with a hidden picture for each can. Enough spray brings that can's picture out, in place of the last.
/// </summary>
public sealed class PaintGraffitiWall : Behaviour, IParticleTarget
{
    public const int NoGraffiti = -1;

    // Shares of the duration.
    private const float FadeOutShare = 0.3f;
    private const float RestShare = 1.15f;

    private const int FrontQueue = 3000;
    private const int BackQueue = 2999;

    /// <summary>Its number for the scene point that restores it.</summary>
    public int Id;

    /// <summary>A picture for each spray, in the same order.</summary>
    internal MeshRenderer[] Renderers = [];
    internal ParticleSystem[] ParticleSystems = [];

    /// <summary>0 is unseen and 1 fully painted.</summary>
    internal string ShaderProperty = "_progress";

    /// <summary>Seconds.</summary>
    internal float Duration = 1;

    /// <summary>Hits before the first picture comes. They are not counted again for later ones.</summary>
    internal int MinHitsCount = 20;

    /// <summary>Moves a restored picture.</summary>
    internal Vector3 paintedStateOffset;

    private Vector3[] _startPositions = [];
    private int _hits;
    private float _deafUntil;

    public event Action<PaintGraffitiWall>? OnGraffitiComplete;

    public int PaintedGraffitiId { get; private set; } = NoGraffiti;

    /// <summary>Shows that picture fully painted at once.</summary>
    public void SetGraffiti(int id)
    {
        var material = BringForward(id);
        Renderers[id].Transform.LocalPosition = _startPositions[id] + paintedStateOffset;
        material.SetFloat(ShaderProperty, 1);
    }

    public void OnParticleHit(ParticleHit hit)
    {
        var id = Array.IndexOf(ParticleSystems, hit.Source);
        if (Time.Now < _deafUntil || id < 0 || id == PaintedGraffitiId)
            return;

        if (_hits < MinHitsCount)
            _hits++;
        else
            Complete(id);
    }

    protected override void OnWake() =>
        _startPositions = [.. Renderers.Select(picture => picture.Transform.LocalPosition)];

    private void Complete(int id)
    {
        _deafUntil = Time.Now + Duration * RestShare;
        if (PaintedGraffitiId != NoGraffiti)
        {
            var old = Renderers[PaintedGraffitiId];
            Fade(old.Material, 0, Duration * FadeOutShare).OnComplete(() => old.SceneObject.SetActive(false));
        }
        Fade(BringForward(id), 1, Duration);
        OnGraffitiComplete?.Invoke(this);
    }

    private Material BringForward(int id)
    {
        PaintedGraffitiId = id;
        for (var i = 0; i < Renderers.Length; i++)
            Renderers[i].Material.RenderQueue = i == id ? FrontQueue : BackQueue;
        Renderers[id].SceneObject.SetActive(true);
        return Renderers[id].Material;
    }

    private Tween Fade(Material material, float to, float seconds) =>
        Tweens
            .Value(
                material.GetFloat(ShaderProperty),
                to,
                seconds,
                progress => material.SetFloat(ShaderProperty, progress)
            )
            .For(this);
}
