using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cameras;

// Taking a picture, and printing its card.
public sealed partial class InstantCamera
{
    /// <summary>Pixels along a side.</summary>
    internal int _resolutionPhoto;

    /// <summary>What a sphere cast from here meets counts as photographed. Its size and length are in metres.</summary>
    internal Transform _spherecastPoint;

    [SetByContent]
    internal float _spherecastRadius = 0.25f;

    [SetByContent]
    internal float _spherecastMaxDistance = 100;
    internal LayerMask _raycastMask;

    /// <summary>Where a loose card appears.</summary>
    internal Transform _photoCardTransform;

    /// <summary>Slides the camera's own card, which stands in for the loose one until it is pulled.</summary>
    internal LerpableTransform _photoCardLerp;
    internal MeshRenderer _photoSquare;
    internal SurfaceMarker _photoCardSurfaceMarker;
    internal PhotocardObjectPool _photoCardObjectPool;

    /// <summary>Seconds for the card to slide out, and for its picture to develop.</summary>
    internal float _photoCardDuration = 1;

    [SetByContent]
    internal float _alphaDuration = 1;

    private readonly RaycastHit[] _raycastHits = new RaycastHit[5];
    private RenderTexture? _photoTemp;
    private bool _isBusy;
    private bool _photoReady;
    private bool _isMakingShot;

    public event Action<InstantCamera>? OnPhotoTaken;
    public event Action<RaycastHit[]>? OnObjectPhotographed;

    private bool IsReadyToShoot => _instantCameraSurfaceMarker.IsGrabbed && !_isBusy && !_photoReady;

    /// <summary>Whoever reaches for it while a card waits in its slot gets that.</summary>
    private GrabbableObject Body => _instantCameraSurfaceMarker.Require<GrabbableObject>();

    private GrabbableObject Card => _photoCardSurfaceMarker.Require<GrabbableObject>();

    /// <summary>Shoots whatever state it is in.</summary>
    public void MakePhoto() => StartRoutine(Shoot());

    private void LoadFilm()
    {
        _photoTemp = new RenderTexture(_resolutionPhoto, _resolutionPhoto);
        _photoCardObjectPool.InitializeTextures(_resolutionPhoto);
        Card.InteractBlockers.Add(() => _photoReady);
        Physics.IgnoreCollisions(_photoCardSurfaceMarker.SurfaceColliders, GetAllInChildren<Collider>(), true);
    }

    private IEnumerator<Wait> Shoot()
    {
        _isMakingShot = true;
        yield return Wait.EndOfFrame;
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;

        _audioEventSystem.PlayOnObject(_audioEventSystem.InstantCameraShoot, SceneObject);
        OnPhotoTaken?.Invoke(this);
        ReportSubjects();
        if (_sideCamera?.RenderTexture is { } view)
            Graphics.Commands.Copy(view, _photoTemp);
        Print();
        _isMakingShot = false;
    }

    private void ReportSubjects()
    {
        var count = Physics.SphereCastAll(
            _spherecastPoint.Position,
            _spherecastRadius,
            _spherecastPoint.Forward,
            _raycastHits,
            _spherecastMaxDistance,
            _raycastMask,
            QueryTriggers.Ignore
        );
        var hits = _raycastHits[..count];
        foreach (var hit in hits)
            Log.Info(hit.Collider.SceneObject.Name);
        if (count > 0)
            OnObjectPhotographed?.Invoke(hits);
    }

    private void Print()
    {
        var picture = _photoSquare.Material;
        picture.Texture = _photoTemp;
        _isBusy = true;
        _audioEventSystem.PlayOnObject(_audioEventSystem.InstantCameraPrint, SceneObject);
        Tweens
            .Value(0f, 1f, _photoCardDuration, _photoCardLerp.UpdateLerp)
            .For(this)
            .OnComplete(() => (_isBusy, _photoReady, Body.realGrabbableObject) = (false, true, Card));
        Tweens.Value(1f, 0f, _alphaDuration, veil => picture.Colour = new Colour(1, 1, 1, veil)).For(this);
    }

    private void TakeCard(SurfaceDetector paw, SurfaceMarker marker)
    {
        if (!_photoReady)
            return;

        _photoReady = false;
        var card = _photoCardObjectPool.GetPhotocard();
        card.Rigidbody.IsKinematic = true;
        card.Transform.SetPose(_photoCardTransform.Position, _photoCardTransform.Rotation);
        card.Rigidbody.IsKinematic = false;
        card.SetupPhoto(_photoTemp!);

        paw.Grabber.Release();
        _photoCardLerp.UpdateLerp(0);
        paw.Grabber.Grab(SurfaceType.Dynamic, card.SceneObject, 0, null);
        // Not before the paw is full, or the camera would light up.
        After(0.1f, () => Body.realGrabbableObject = null);
    }
}
