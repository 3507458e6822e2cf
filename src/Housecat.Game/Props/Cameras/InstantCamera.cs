using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Updates;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cameras;

/// <summary>
/// Shows its view while held, and takes a picture when squeezed. It takes no other until the card has been pulled out.
/// </summary>
public sealed partial class InstantCamera : Behaviour
{
    internal SurfaceMarker _instantCameraSurfaceMarker;
    internal ButtonLinear _shootButton;
    internal MeshRenderer? _displayRenderer;

    /// <summary>It works only while held, with no card on its way or waiting.</summary>
    internal bool controlRenderActivity = true;

    /// <summary>Otherwise the view is drawn only for a shot.</summary>
    internal bool alwaysRendering = true;

    /// <summary>Seconds after a grab.</summary>
    internal float _activationDelay = 0.5f;

    private AudioEventSystem _audioEventSystem;
    private GlobalRenderingManager _renderingManager;
    private UpdateHandle _handle;
    private SideCameraRenderFeature? _sideCamera;
    private bool _isActive;
    private float _elapsedTime;

    public void Construct(
        PersistentUpdateService persistentUpdateService,
        AudioEventSystem audioEventSystem,
        GlobalRenderingManager renderingManager
    )
    {
        (_audioEventSystem, _renderingManager) = (audioEventSystem, renderingManager);
        _handle = persistentUpdateService.CreateUpdateHandle(this);
    }

    protected override void OnStart()
    {
        _sideCamera = _renderingManager.GetRenderFeature<SideCameraRenderFeature>();
        _sideCamera?.SetActive(false);
        _displayRenderer?.Material.Texture = _sideCamera?.RenderTexture;
        _handle.Start(PersistentUpdateType.Regular, Tick);
        LoadFilm();

        // These are all parts of the camera, and end with it.
        _instantCameraSurfaceMarker.OnSurfaceGrab += (_, _) => _elapsedTime = 0;
        new PawTrigger(_instantCameraSurfaceMarker, _shootButton) { NeedsGrab = true }.Listen();
        _photoCardSurfaceMarker.OnSurfaceGrab += TakeCard;
        _shootButton.OnStateChanged += OnButton;
    }

    protected override void OnDestroy()
    {
        _handle.Stop(PersistentUpdateType.Regular);
        _photoTemp?.Dispose();
    }

    private void Tick()
    {
        if (_elapsedTime < _activationDelay)
        {
            _elapsedTime += Time.DeltaTime;
            _isActive = false;
            return;
        }

        _isActive = !controlRenderActivity || IsReadyToShoot;
        _displayRenderer?.Material.Colour = _isActive ? Colour.White : Colour.Black;
        _sideCamera?.SetActive(_isActive && (alwaysRendering || _isMakingShot));
        _sideCamera?.DrawsEveryFrame = _isMakingShot;
    }

    private void OnButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1 && _isActive && IsReadyToShoot)
            MakePhoto();
    }
}
