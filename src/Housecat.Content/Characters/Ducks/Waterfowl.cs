/*
 * Assembles a complete duck from the figure, its physics and the game's duck behaviours. Duck
 * first builds the bones as scene objects, hangs the trunk and the skin on them, makes the body
 * loose and grabbable, and then wires up movement, states and the feather burst, which share one
 * DuckSounds. HomingTo is a second step for a duck made that way: it gives the burst its particles
 * and the places to come back to.
 */
using Housecat.Content.Kit;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.Ducks;

/// <summary>The ducks of the pond.</summary>
public static class Waterfowl
{
    /// <summary>It potters about, runs after food that the cat has held, and can be carried off. It faces +Z.</summary>
    public static Prop Duck(Plumage? plumage = null)
    {
        plumage ??= Plumage.Farmyard;
        var duck = Prop.Named("Duck");
        var bones = DuckFigure.Bones.Build(duck);
        var (hips, head) = (Bone(HumanBone.Hips), Bone(HumanBone.Head));
        // The trunk is modelled around the hips, so it hangs on that bone and needs no skinning.
        new Prop(hips.SceneObject).Part("Trunk", DuckFigure.Trunk(plumage));
        var skin = duck.Holder("Skin")
            .SceneObject.Add(new SkinnedMeshRenderer { SharedMaterial = DuckFigure.Feathers });
        // The plumage is the key, so ducks of equal colours can use one mesh. The mesh and the
        // bones come from the same skeleton, which keeps its bone indices valid here.
        skin.Bind(Shared<Mesh>.Get(plumage, () => DuckFigure.Limbs(plumage)), bones);

        var slippery = new PhysicsMaterial { StaticFriction = 0.1f, DynamicFriction = 0.1f };
        // The box is 0.22 high and centred at 0.11, so its bottom lies at the duck's origin, level
        // with the soles. Loose stands early in the chain because the arguments after it read
        // duck.Rigidbody and duck.Marker.
        duck.With(
                new BoxCollider
                {
                    Size = new(0.17f, 0.22f, 0.24f),
                    Centre = Vector3.Up * 0.11f,
                    Material = slippery,
                }
            )
            .Loose(1, InteractionObject.None, SurfaceMaterial.None)
            .Grabbable(grip: new(-0.07f, 0.19f, 0.07f))
            // Held side-on, so that the player sees its face rather than its tail.
            .Leaning(0, turn: 115)
            .With(held => held.Get<GrabbableObject>()._isClasped = true)
            .Tagged<DistanceCheckAgent>()
            .Tagged<DuckTag>()
            .With(new GrabbedMaxVelocity { _rigidbody = duck.Rigidbody, _surfaceMarker = duck.Marker });

        // The shocker feels only for characters.
        duck.Holder("Crown", head.Position).OnLayer(GameLayers.Character).With(new SphereCollider { Radius = 0.05f });

        var sounds = duck.SceneObject.Add<DuckSounds>();
        // This point serves as a dial, not a place: the blend shape animator turns its x position
        // into the weight of Gape, and DuckStates is given the same point as its mouth.
        var mouth = duck.Point("Mouth");
        // As a trigger the sphere notices things without pushing them. It spans 0.03 to 0.29 ahead
        // of the duck, and its listener is added to the same object, where the trigger's events
        // arrive.
        var beak = duck.Holder("Beak", new(0, 0.12f, 0.16f))
            .OnLayer(GameLayers.Walker)
            .With(new SphereCollider { Radius = 0.13f, IsTrigger = true });
        // The duck has a single set of bones, so the animated and the physical slots of DuckHead
        // take the same head and hips. Both speeds come from DuckClips, so that the pace changes
        // together with the clips.
        return duck.With(
                new BlendshapeAnimator
                {
                    _renderer = skin,
                    _blendshapes = [new() { _target = mouth, _positionX = DuckFigure.Gape }],
                }
            )
            .With(
                new DuckStates
                {
                    _duckMovement = AddMovement(duck, sounds),
                    _duckHead = duck.SceneObject.Add(
                        new DuckHead
                        {
                            _headAnim = head,
                            _bodyAnim = hips,
                            _headAnimInPhys = head,
                            _bodyAnimInPhys = hips,
                            _positionOffset = 0.035f,
                            _smoothHeadRotationSpeed = 5,
                        }
                    ),
                    _duckSounds = sounds,
                    _surfaceMarker = duck.Marker,
                    _eaterTrigger = beak.SceneObject.Add<TriggerEnterListener>(),
                    _mouth = mouth,
                    _mouthSmoothSpeed = 25,
                    _mouthSinSpeed = 6,
                    _walkSpeed = DuckClips.WalkingSpeed,
                    _runSpeed = DuckClips.RunningSpeed,
                    _stayTimeRange = new(2, 6),
                    _walkTimeRange = new(1.5f, 3.5f),
                }
            )
            .With(
                new DuckPuff
                {
                    _fxPoint = hips,
                    _duckSounds = sounds,
                    _bodyPoint = duck.Rigidbody,
                    _sensors = [duck.SceneObject.Add<ActorBodySensor>()],
                    _layerMask = LayerMask.Of(GameLayers.Default, GameLayers.Dynamic),
                }
            );

        // Relies on Build returning the transforms in the skeleton's own order.
        Transform Bone(string name) => bones[DuckFigure.Bones.IndexOf(name)];
    }

    /// <summary>
    /// A duck that bursts into feathers turns up again at one of those places. The feathers stay with the home.
    /// </summary>
    public static Prop HomingTo(this Prop duck, Prop home, params Transform[] places)
    {
        var puff = duck.Get<DuckPuff>();
        // The burst is Palette.China whatever the duck's plumage.
        puff._particles = home.Burst(
            "Feathers",
            ParticleLook.Puff,
            Palette.China,
            count: 36,
            speed: 2.2f,
            size: 0.1f,
            gravity: 0.08f
        );
        // A second call replaces the earlier places instead of adding to them. With no places
        // given, the array is empty.
        puff._respawnPoints = places;
        return duck;
    }

    /// <summary>
    /// Water is among the ground layers, so the same ground check finds the pond as well as the
    /// scenery.
    /// </summary>
    private static DuckMovement AddMovement(Prop duck, DuckSounds sounds) =>
        duck.SceneObject.Add(
            new DuckMovement
            {
                _duckSounds = sounds,
                _animator = duck.SceneObject.Add(new Animator { Graph = DuckClips.Graph }),
                _rigidbody = duck.Rigidbody,
                _groundLayers = GameLayers.Scenery | LayerMask.Of(GameLayers.Water),
                _targetDistance = 0.1f,
                _maxAcceleration = 10,
                _velocitySmoothSpeed = 30,
                _balanceSmoothSpeed = 6,
                _swimHeight = 0.075f,
                _swimForce = 100,
                _swimDamper = 8,
                _jumpForce = 2,
            }
        );
}
