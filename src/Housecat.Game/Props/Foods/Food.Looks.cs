/*
 * Shows the cook and freeze values that the rest of Food works out. ShowProgress writes them to
 * the renderers and then to the displays below the food. The smoke hangs on _smokeActive: the
 * start and stop methods set it, OnActivateObject plays the smoke again if it is set, and
 * PlaceSmoke moves it along in the late update.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Props.Foods;

// What cooking looks like: the progress on the materials, and a wisp of smoke.
public sealed partial class Food
{
    public static readonly ShaderProperty CookStep = "_CookStep";
    public static readonly ShaderProperty FreezeStep = "_FreezeStep";

    private static readonly Vector3 SmokeOffset = new(0f, 0.05f, 0f);

    internal Renderer[] _renderers = [];

    /// <summary>Kept over the food without turning with it.</summary>
    internal ParticleSystem? _lightSmoke;

    /// <summary>Writes into copies of the materials, in place of each renderer's own properties.</summary>
    internal bool _useDirectMaterialUpdate;

    /// <summary>
    /// Construct has to set it before the food is enabled, because OnEnable calls OnActivateObject.
    /// </summary>
    private UpdateHandle _updateHandle;
    /// <summary>
    /// Null until the first ShowProgress, which settles the list for good. With direct material
    /// updates it stays empty.
    /// </summary>
    private ICookDisplay[]? _displays;
    private bool _smokeActive;

    public event Action? OnStartCook;

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    /// <summary>
    /// Draws nothing by itself; the new renderers get their values at the next ShowProgress.
    /// </summary>
    public void ApplyRenderers(Renderer[] renderers) => _renderers = renderers;

    public void ApplyLightSmokeFx(ParticleSystem smokeFx) => _lightSmoke = smokeFx;

    public void StartCookingFX()
    {
        // Set even when the food is inactive, so that OnActivateObject can play the smoke later.
        _smokeActive = true;
        if (SceneObject.IsActiveInHierarchy)
            _lightSmoke?.Play();
        OnStartCook?.Invoke();
    }

    public void StopCookingFX()
    {
        _smokeActive = false;
        _lightSmoke?.Stop();
    }

    /// <summary>For a food that is in a hot area while it is switched off.</summary>
    public void SubscribeToStartFXOnActive() => OnActive += StartCookingFX;

    /// <summary>
    /// Takes off one subscription, so each call of the other method needs one of this.
    /// </summary>
    public void UnsubscribeToStartFXOnActive() => OnActive -= StartCookingFX;

    public void OnActivateObject()
    {
        _updateHandle.Start(PersistentUpdateType.Late, PlaceSmoke);
        if (_smokeActive)
            _lightSmoke?.Play();
    }

    /// <summary>
    /// Only stops the smoke from following. _smokeActive stays as it was, for the next activation.
    /// </summary>
    public void OnDeactivateObject() => _updateHandle.Stop(PersistentUpdateType.Late);

    private void PlaceSmoke()
    {
        // The offset is in world space, so the smoke stays 0.05 above the food however it is
        // tilted.
        if (_smokeActive)
            _lightSmoke?.Transform.SetPose(Transform.Position + SmokeOffset, Quaternion.Identity);
    }

    private void ShowProgress()
    {
        foreach (var renderer in _renderers)
        {
            if (!_useDirectMaterialUpdate)
                Write(renderer.Properties);
            else
                foreach (var material in renderer.Materials)
                    Write(material);
        }

        // Freeze goes first and cook second. Both are floats, so the compiler wouldn't notice a
        // swap.
        foreach (var display in _displays ??= _useDirectMaterialUpdate ? [] : GetAllInChildren<ICookDisplay>())
            display.UpdateCookStatus(FreezeDonennes, CookDonennes);
    }

    private void Write(PropertyBlock properties)
    {
        properties.SetFloat(CookStep, CookDonennes);
        properties.SetFloat(FreezeStep, FreezeDonennes);
    }
}
