/*
 * Adds up melting progress frame by frame and hands it to the animator until it reaches 1, when
 * Melt ends the block and dries the puddle. SetSteaming switches sound and clouds together, and
 * the flag it keeps, fxState, also decides whether OnFrame melts anything. Open is a shorter way
 * out that hides the whole object without raising the burned event.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Doors;
using Housecat.Game.Sound;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Fires;

/// <summary>A block of ice that a lighter melts. Past a point it goes on melting by itself.</summary>
public sealed class IceFireplace : FireplaceBase, IOpenable
{
    /// <summary>Seconds that the puddle stays, and that it then takes to dry.</summary>
    private const float PuddleTime = 3f;

    private static readonly ShaderProperty IceWaterDissolve = "_DissolveAmount";

    /// <summary>Shows the progress as "burn".</summary>
    internal Animator iceAnimator;

    /// <summary>The share that melts in a second.</summary>
    internal float scaleDownSpeed;

    /// <summary>The share after which it needs no flame.</summary>
    internal float killThreshold;
    internal SceneObject colliderObj;
    internal MeshRenderer iceWaterRenderer;
    internal DynamicFx[] cloudsFx = [];

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    /// <summary>
    /// Kept when the flame goes away, so melting resumes where it stopped.
    /// </summary>
    private float killProgress;
    private bool isBurned;
    private bool fxState;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Open()
    {
        audioLoop.FadeOut();
        SceneObject.SetActive(false);
    }

    protected override void OnWake()
    {
        foreach (var cloud in cloudsFx)
        {
            cloud.Initialize();
            // SetSteaming(false) does nothing while fxState is still false, so the clouds need
            // their zero rate from here.
            cloud.UpdateRate(0f);
        }
    }

    protected override void OnFrame()
    {
        if (isBurned)
            return;
        // With a threshold of 0.6, taking the flame away at 0.5 halts the melting, but at 0.6 it
        // carries on to the end.
        SetSteaming(IsFlameNear || killProgress >= killThreshold);
        if (!fxState)
            return;
        killProgress += Time.DeltaTime * scaleDownSpeed;
        iceAnimator.SetFloat("burn", killProgress);
        if (killProgress >= 1f)
            Melt();
    }

    private void Melt()
    {
        // Ends the work in OnFrame. Without it, progress above the threshold would start the steam
        // again on the next frame and melt the block twice.
        isBurned = true;
        SetSteaming(false);
        colliderObj.SetActive(false);
        RaiseBurned();
        // The puddle waits 3 seconds and dries over 3 more, so it is hidden about 6 seconds after
        // the melting.
        Tweens
            .ToFloat(iceWaterRenderer.Material, IceWaterDissolve, 1f, PuddleTime)
            .Delayed(PuddleTime)
            .Eased(Ease.InSine)
            .OnComplete(() => iceWaterRenderer.SceneObject.SetActive(false))
            .For(this);
    }

    private void SetSteaming(bool isSteaming)
    {
        // OnFrame calls this every frame, so only a change may pass, or the loop would be started
        // over and over.
        if (fxState == isSteaming)
            return;
        fxState = isSteaming;
        if (isSteaming)
            audioLoop.Play(_audioEventSystem.IceHideLoop, Transform);
        else
            audioLoop.FadeOut();
        foreach (var cloud in cloudsFx)
        {
            cloud.UpdateRate(isSteaming ? 1f : 0f);
            cloud.fx.Switch(isSteaming);
        }
    }
}
