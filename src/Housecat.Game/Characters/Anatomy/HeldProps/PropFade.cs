using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>
/// Fades a held prop in and out on its own copy of its material, and switches it off when it is gone.
/// </summary>
internal sealed class PropFade
{
    private const float Seconds = 0.5f;

    private readonly Component _owner;
    private readonly SceneObject _prop;
    private Tween? _running;

    public PropFade(Component owner, SceneObject prop, params Renderer[] renderers)
    {
        (_owner, _prop) = (owner, prop);
        Material = new CelvaneMaterial(renderers[0].SharedMaterial).Clone();
        foreach (var renderer in renderers)
            renderer.SharedMaterial = Material.SourceMaterial;
    }

    public CelvaneMaterial Material { get; }

    public float Alpha
    {
        get => Material.Color.A;
        set => Material.Color = Material.Color with { A = value };
    }

    public void In()
    {
        _prop.SetActive(true);
        Alpha = 0;
        To(1, delay: 0).OnComplete(() => Material.SetRenderingMode(CVRenderingMode.Opaque));
    }

    public Tween Out(float delay = 0) => To(0, delay).OnComplete(() => _prop.SetActive(false));

    /// <summary>Takes it away at once, while the rest of the fade runs on unseen.</summary>
    public void Cut() => _prop.SetActive(false);

    private Tween To(float alpha, float delay)
    {
        _running?.Kill();
        Material.SetRenderingMode(CVRenderingMode.Transparent);
        return _running = _owner
            .Runtime.Tweens.Value(Alpha, alpha, Seconds, value => Alpha = value)
            .Delayed(delay)
            .For(_owner);
    }
}
