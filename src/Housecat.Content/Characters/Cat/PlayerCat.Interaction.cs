using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Offers.Rewards;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Props.Toasters;

namespace Housecat.Content.Characters.Cat;

// How it aims at things, takes them, throws them and swipes at them.
public sealed partial class PlayerCat
{
    /// <summary>
    /// Metres from the eyes: enough for a door handle from the floor, and for what lies before the paws.
    /// </summary>
    public const float Reach = 1.05f;

    /// <summary>
    /// Things that can be aimed at. Scenery only gets in the way, and the held thing is on a layer of its own.
    /// </summary>
    private static readonly LayerMask Usable = LayerMask.Of(
        GameLayers.Dynamic,
        GameLayers.Socketed,
        GameLayers.Character
    );

    public ObjectInteractor Interactor { get; private set; }

    private void AddInteraction()
    {
        var holder = Part("Interaction", Root);
        holder.Add(
            new ObjectDetector
            {
                detectRadius = 0.09f,
                detectDistance = Reach,
                detectMask = Usable,
                fullDetectMask = Usable | GameLayers.Scenery,
                _body = _bodyCapsule,
            }
        );
        holder.Add<ObjectDetectorInstaller>();
        Interactor = holder.Add(
            new ObjectInteractor { _surfaceDetector = Paws.Right.Sensor, _pressButtonInfo = Prompt }
        );
        holder.Add<ObjectInteractorInstaller>();
        AddInteractors(holder);
        AddSwipe(holder);
    }

    /// <summary>A press is offered to them in this order.</summary>
    private void AddInteractors(SceneObject holder)
    {
        holder.Add(
            new UniqueObjectsInteractor
            {
                catPresenseAreaTransform = _awakeArea,
                _usualAreaSize = AwakeArea,
                interactAreaSize = AwakeArea + 1f,
            }
        );
        holder.Add<RewardObjectInteractor>();
        holder.Add<RewardPaidItemInteractor>();
        holder.Add<AttacherInteractor>();
        holder.Add<PartPlaceInteractor>();
        holder.Add<MouseGameInteractor>();
        holder.Add<ToasterInteractor>();
        holder.Add(new ObjectGrabInteractor { rightGrabber = AddGrabber() });
        holder.Add<TouchHoldInteractor>();
        holder.Add<ButtonInteractor>();
        holder.Add<BoardInteractor>();
        holder.Add<ArticulationInteractor>();
        holder.Add<ExcuseInteractor>();
    }

    /// <summary>The paw reaches for a tenth of a second, and brings the thing in within a fifth.</summary>
    private ObjectGrabber AddGrabber() =>
        Paws.GrabPoint.Add(
            new ObjectGrabber
            {
                grabSpeed = 5f,
                grabDelay = 0.5f,
                pawRenderer = Paws.Right.Renderer,
                _wallMask = GameLayers.SceneryAndProps,
            }
        );

    /// <summary>
    /// It reaches where the player looks but pushes on the level, or looking down would press things into the floor.
    /// </summary>
    private void AddSwipe(SceneObject holder)
    {
        var aim = Part("Swipe", Head)
            .Add(
                new SwipeAim
                {
                    _distance = 0.36f,
                    _radius = 0.22f,
                    _walls = GameLayers.Scenery,
                }
            );
        holder.Add<PawHitInteractor>();
        holder.Add<PawHitInteractorInstaller>();
        holder.Add(
            new PawHitHandler
            {
                _surfaceDetector = Paws.Right.Sensor,
                simpleHitSpherePoint = aim.Transform,
                simpleHitRadius = aim._radius,
                simpleHitLayer = Usable | GameLayers.Scenery,
                // The same impulse for every mass: a plate leaves at 3 m/s, and a full box barely shifts.
                simpleHitForce = 1.5f,
                minMaxMassThrowInfluence = Vector2.One,
                simpleHitDuration = 0.3f,
                forceHitOnDuration = 0.35f,
                throwSurfaceLayer = Usable | GameLayers.Scenery,
                maxThrowObjectTorque = 0.02f,
                delayToThrow = 0.15f,
            }
        );
        holder.Add<WadingSpray>();
    }
}
