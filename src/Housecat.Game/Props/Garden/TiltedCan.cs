using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Garden;

/// <summary>A can that pours the harder the further its forward axis points down.</summary>
public abstract class TiltedCan : Behaviour, IActivationHandler
{
    /// <summary>Added to the strength; below 0 it must be tipped that much further.</summary>
    internal float dotOffset;
    internal LayerMask _hitLayer;

    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private readonly LoopingSound audioLoop = new();

    // Nobody wakes a can that the cat is beside from the start.
    private bool isObjectActive = true;

    public float Strength { get; private set; }
    public bool IsFlowing => Strength >= WaterFlow.LeastValve;

    protected abstract WaterFlow Jet { get; }
    protected abstract SoundEvent Sound { get; }

    public void OnActivateObject() => isObjectActive = true;

    public void OnDeactivateObject()
    {
        isObjectActive = false;
        audioLoop.FadeOut();
    }

    protected override void OnDisable() => audioLoop.FadeOut();

    protected override void OnFrame()
    {
        Strength = Scalar.Clamp01(dotOffset - Transform.Forward.Y);
        Jet.UpdateValve(IsFlowing ? Strength : 0f, immediate: false);
        if (IsFlowing && isObjectActive)
        {
            audioLoop.Play(Sound, Jet.Transform);
            audioLoop.SetVolume(Strength);
        }
        else
        {
            audioLoop.FadeOut();
        }
    }

    protected override void OnPhysicsStep()
    {
        if (IsFlowing && Jet.Raycast(out var hit, _hitLayer, out _))
            PourOn(hit);
        else
            Miss();
    }

    protected abstract void PourOn(in RaycastHit hit);

    protected virtual void Miss() => Jet.ChangeFxState(false);
}
