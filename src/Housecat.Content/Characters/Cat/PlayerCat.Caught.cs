using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;

namespace Housecat.Content.Characters.Cat;

// What others can do to the cat: move it elsewhere, or knock it out.
public sealed partial class PlayerCat
{
    public PlayerTransformManipulator Teleporter { get; private set; }

    public CatDeathAnimator Death { get; private set; }

    private void AddFate(SceneController controller, Fader fader)
    {
        fader._bangEffect.Transform.SetParent(Camera.Transform, keepWorldPose: false);

        // The rig's own tracking space goes wherever the root does.
        Teleporter = Root.Add(
            new PlayerTransformManipulator
            {
                _playerMovement = Movement,
                _playerCenter = Root.Transform,
                _trackingSpaces = [Root.Transform],
                _playerBody = Body,
                _fader = fader,
            }
        );
        Death = Root.Add(
            new CatDeathAnimator
            {
                sceneController = controller,
                _playerMovement = Movement,
                locomotion = Locomotion,
                inputTracker = _tracker,
                pawGrabbers = [Paws.Left.Grabber, Paws.Right.Grabber],
                fader = fader,
                _camera = Camera,

                // The restart darkens the screen. Until then it stays clear, to see the cat go down.
                fadeOutDuration = 0.6f,
                fadeOutCurve = Curve.Constant(0f),
                _positionShake = new Shake(0.03f),
                _rotationShake = new Shake(22f, vibrato: 7),
            }
        );
        Root.Add<CatDeathAnimatorInstaller>();
    }
}
