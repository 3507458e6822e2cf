using Housecat.Content.Characters.Cat.Paws;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Animation.Mixing;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mirrors;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.World.Speed;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>The player's cat from nose to tail, moving as the player does.</summary>
public sealed class WholeCat
{
    /// <summary>Metres before an eye: how much it rolls as its driver moves what it looks at.</summary>
    private const float EyeReach = 0.02f;

    private readonly CatBody _body;

    /// <param name="isReflection">Its left and right are exchanged.</param>
    private WholeCat(bool isReflection)
    {
        _body = new CatBody(CatLook.Player, Root);
        AddClaws(RightHand, isRight: !isReflection);
        AddClaws(LeftHand, isRight: isReflection);
        AddOutfits(watchPaw: isReflection ? RightHand : LeftHand);
    }

    private Prop Root { get; } = Prop.Named("Whole cat").Tagged<SharedPlayer>().Tagged<StuffEquiper>();

    /// <summary>For a scene that will have a mirror.</summary>
    public static void MakeAhead() => Ahead.Make(() => CatBody.Shapes(CatLook.Player), () => CatMotions.Clips);

    /// <summary>The cat's reflection, in a room that is built again behind that glass.</summary>
    public static Prop Reflecting(PlayerCat player, Transform glass) =>
        Following(player, glass)
            .With(
                new MirrorImage
                {
                    _feet = player.Root.Transform,
                    _head = player.Head.Transform,
                    _glass = glass,
                }
            );

    /// <summary>What every <see cref="LookingGlass"/> of the scene shows of the player.</summary>
    public static Prop InMirrors(PlayerCat player) =>
        Following(player)
            .With(
                new CatInMirrors
                {
                    _feet = player.Root.Transform,
                    _head = player.Head.Transform,
                    _eyesAhead = CatFigure.Bones[RightEye].Z,
                    _paws = [player.Paws.Left.Renderer, player.Paws.Right.Renderer],
                }
            );

    /// <summary>A likeness that stays where it is put.</summary>
    public static Prop Posing(PlayerCat player)
    {
        var cat = new WholeCat(isReflection: false);
        return cat.DrivenBy(
            new SharedPlayerAnimation
            {
                _animator = cat._body.Figure.SceneObject.Add(new Animator { Graph = CatMotions.Weighted }),
            },
            player
        );
    }

    /// <summary>Walks, sits, meows and lifts its paws as the player does.</summary>
    private static Prop Following(PlayerCat player, Transform? glass = null)
    {
        var cat = new WholeCat(isReflection: glass is not null);
        var driver = new SharedPlayerClipAnimator
        {
            _clipPlayer = cat._body.Figure.SceneObject.Add<ClipPlayer>(),
            _clips = CatMotions.Clips,
            _catVoice = player.Paws.Voice,
            _blinks = true,
        };
        var (right, left) = (player.Paws.Right, player.Paws.Left);
        if (glass is not null)
            (right, left) = (left, right);
        cat.AddRaisedPaw(RightUpperArm, RightLowerArm, RightHand, player, right, glass);
        cat.AddRaisedPaw(LeftUpperArm, LeftLowerArm, LeftHand, player, left, glass);
        return cat.DrivenBy(driver, player);
    }

    private Prop Bone(string name) => _body.Bone(name).SceneObject;

    private Prop DrivenBy(AvatarDriver driver, PlayerCat player)
    {
        driver._locomotion = player.Locomotion;
        driver._headSpeedometer = player.Head.Get<Speedometer>() ?? player.Head.Add<Speedometer>();
        (driver._bodyMeshes, driver._bodyRoot) = (_body.Skins, _body.Figure.Transform);
        driver._eyes = [AddGaze(RightEye), AddGaze(LeftEye)];
        return Root.With(driver);
    }

    /// <summary>What that eye looks at.</summary>
    private Transform AddGaze(string eye)
    {
        var point = Bone(Head).Point("Gaze", _body.Bone(eye).LocalPosition + Vector3.Forward * EyeReach);
        Bone(eye).With(new RollingEye { _point = point });
        return point;
    }

    /// <param name="isRight">The player's paw that it follows.</param>
    private void AddClaws(string paw, bool isRight)
    {
        var claws = new Model()
            .Add(Shapes.Cone(0.004f, 0.028f).Turned(x: 100).Row(Foreleg.ToeCount, x: 0.0118f), Palette.China)
            .Floating();
        Bone(paw)
            .With(
                new SharedClawsTemporaryAnimator
                {
                    claws = [Bone(paw).Part("Claws", claws, new(0, -0.002f, 0.042f)).Transform],
                    isRight = isRight,
                    positionOffset = Vector3.Forward * -0.01f,
                    animationSpeed = 12,
                }
            );
    }

    /// <param name="followed">The player's, which for a reflection is on the other side.</param>
    private void AddRaisedPaw(
        string upper,
        string lower,
        string paw,
        PlayerCat player,
        CatPaw followed,
        Transform? glass
    ) =>
        Bone(upper)
            .With(
                new MirroredPaw
                {
                    _paw = followed.Leg.Wrist,
                    _eye = player.Camera.Transform,
                    _glass = glass,
                    _holdsThings = followed == player.Paws.Right,
                    _leg = _body.Figure.SceneObject.Add(
                        new ChainSolver
                        {
                            Bones = [_body.Bone(upper), _body.Bone(lower), _body.Bone(paw)],
                            Target = Root.Point("Reflected paw"),
                            Weight = 0,
                        }
                    ),
                }
            );

    /// <summary>A hidden copy of everything that goes on a head or a wrist, for the money service to put on.</summary>
    private void AddOutfits(string watchPaw)
    {
        foreach (var item in Outfits.All.Where(item => !item.IsNothing))
        {
            _ = item.Type switch
            {
                StuffType.Hats => item.Make().Under(Bone(Head), CatFigure.Face + Outfits.Crown, turn: 180),
                StuffType.Glasses => item.Make().Under(Bone(Head), CatFigure.Face + Outfits.Bridge, turn: 180),
                StuffType.Watches => item.Make().Under(Bone(watchPaw), Vector3.Up * 0.022f, turn: 180),
                _ => null,
            };
        }
    }
}
