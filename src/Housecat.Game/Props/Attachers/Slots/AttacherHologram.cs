using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>The ghost of a key in its lock, which goes away when the key arrives.</summary>
public sealed class AttacherHologram : Hologram
{
    /// <summary>Cleared to keep the ghost from ever showing again.</summary>
    public bool CanBeActivated = true;

    internal ArticulationAttacher _attacher;

    /// <summary>Once it has a key, the lock does nothing more by itself.</summary>
    internal bool _deactivateAttacherFunctionality;

    /// <summary>Shown from <see cref="Init"/> on, whoever asks for it.</summary>
    internal bool _enableHighlightOnStart;

    /// <summary>Switches the marker's colliders off while the key moves in.</summary>
    internal bool _deactivateCollidersOnStartAttach;

    internal SurfaceMarker? _surfaceMarker;

    /// <summary>Swaps the old object for the new one once the key is seated.</summary>
    internal bool _replaceObject;

    internal SceneObject? _oldObject;
    internal SceneObject? _newObject;

    private bool _isInitialized;

    [Uncalled]
    public bool IsActive => hologramObject.IsActiveInHierarchy;

    public override void Init()
    {
        if (_enableHighlightOnStart)
            EnableHighlight();
        else
            DisableHighlight();

        // The start leaves an initialised ghost alone, so the replacement would otherwise stay in sight.
        HideReplacement();
        _isInitialized = true;
    }

    public override void Activate()
    {
        if (!_enableHighlightOnStart && !_attacher.IsKeyAttached)
            EnableHighlight();
    }

    public override void Deactivate()
    {
        if (!_enableHighlightOnStart)
            DisableHighlight();
    }

    /// <summary>Seats the lock's current key, even if the lock is blocked.</summary>
    public void ForceAttach()
    {
        EnableHighlight();
        _attacher.IsKeyCanBeActioned = true;
        _attacher.AttachKey(isPermanent: false);
    }

    public void EnableHighlight()
    {
        if (CanBeActivated)
            hologramObject.SetActive(true);
    }

    public void DisableHighlight() => hologramObject.SetActive(false);

    protected override void OnEnable()
    {
        _attacher.OnStartAttachProccess += OnKeySeating;
        _attacher.OnChildAttached += OnKeySeated;
    }

    protected override void OnDisable()
    {
        _attacher.OnStartAttachProccess -= OnKeySeating;
        _attacher.OnChildAttached -= OnKeySeated;
    }

    protected override void OnStart()
    {
        if (_isInitialized)
            return;

        HideReplacement();
        DisableHighlight();
    }

    private void HideReplacement()
    {
        if (_replaceObject && !_isInitialized && !_attacher.IsKeyAttached)
            _newObject?.SetActive(false);
    }

    private void OnKeySeating(ArticulationAttacher holder, ArticulationAttacher key) => SwitchColliders(false);

    private void OnKeySeated(ArticulationAttacher key)
    {
        if (_deactivateAttacherFunctionality)
        {
            _attacher.StopAllRoutines();
            _attacher.IsKeyCanBeActioned = false;
        }

        DisableHighlight();
        if (_replaceObject)
        {
            _oldObject?.SetActive(false);
            _newObject?.SetActive(true);
        }

        SwitchColliders(true);
    }

    private void SwitchColliders(bool isOn)
    {
        if (!_deactivateCollidersOnStartAttach)
            return;

        foreach (var collider in _surfaceMarker?.SurfaceColliders ?? [])
            collider.Enabled = isOn;
    }
}
