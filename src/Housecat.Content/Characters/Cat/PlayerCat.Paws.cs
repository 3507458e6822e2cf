using Housecat.Content.Characters.Cat.Paws;
using Housecat.Engine.Graphics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;

namespace Housecat.Content.Characters.Cat;

// The front paws, and the camera that sees them.
public sealed partial class PlayerCat
{
    public CatPaws Paws { get; private set; }

    /// <summary>The scene's main camera, which is also where the player hears from.</summary>
    public Camera Camera { get; private set; }

    private void AddPaws()
    {
        Paws = CatPaws.Attach(Head, Body);

        // On an object of its own, so that a close-up takes it away without the paws and the mouth.
        Camera = Part("Camera", Paws.CameraCentre)
            .Add(new Camera { FieldOfView = 68f, OverlayLayers = LayerMask.Of(GameLayers.Overlay) });

        // Signs turn to the first child of the camera. The next are stars that burst some way before it.
        Part("Eyes", Camera.SceneObject);
        Movement._playerAnimator = Paws.Animator;
        Paws.Animator.SceneObject.Add<PlayerAnimatorInstaller>();
        Paws.Visuals.SceneObject.Add<CatVisualControllerInstaller>();

        (Rig.leftSurfaceDetector, Rig.rightSurfaceDetector) = (Paws.Left.Sensor, Paws.Right.Sensor);
        Root.Add<WalkInteractSelector>();
    }
}
