using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Grabbing switches bodies between kinematic and free. This puts a bone back as the ragdoll's state wants it.
/// </summary>
public sealed class ResetIsKinematicOnRelease : Behaviour
{
    internal RagdollMixer _mixer;
    internal SurfaceMarker _marker;

    protected override void OnStart()
    {
        _marker.OnSurfaceGrab += Restore;
        _marker.OnSurfaceRelease += Restore;
    }

    protected override void OnDestroy()
    {
        _marker.OnSurfaceGrab -= Restore;
        _marker.OnSurfaceRelease -= Restore;
    }

    private void Restore(SurfaceDetector paw, SurfaceMarker marker)
    {
        if (_mixer.FindBone(marker.SceneObject.Name) is { } bone)
            bone.Body.IsKinematic = _mixer.State.IsKinematic(bone);
    }
}
