using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Skeletons;

/// <summary>
/// The joints of a figure that stands on its origin and faces +Z. No bone is turned at rest, so the axes of every
/// bone are the figure's and a pose reads the same on any bone. Immutable: adding a bone gives a new skeleton.
/// </summary>
public sealed class Skeleton
{
    private readonly SkeletonBone[] _bones;

    private Skeleton(SkeletonBone[] bones, bool isFourLegged) => (_bones, IsFourLegged) = (bones, isFourLegged);

    public static Skeleton Empty { get; } = new([], isFourLegged: false);

    /// <summary>Parents come before their children.</summary>
    public IReadOnlyList<SkeletonBone> Bones => _bones;

    public bool IsFourLegged { get; }

    /// <summary>The limbs it stands on, hind legs first.</summary>
    public IReadOnlyList<Limb> Legs => [.. Limb.All.Take(IsFourLegged ? 4 : 2)];

    /// <summary>Where a joint rests, in the figure's space.</summary>
    public Vector3 this[string bone] => _bones[IndexOf(bone)].Position;

    public int IndexOf(string bone) =>
        Array.FindIndex(_bones, each => each.Name == bone) is var index and >= 0
            ? index
            : throw new ArgumentException($"The skeleton has no bone \"{bone}\".", nameof(bone));

    public Skeleton With(string bone, string? parent, Vector3 position) =>
        new([.. _bones, new SkeletonBone(bone, parent is null ? -1 : IndexOf(parent), position)], IsFourLegged);

    /// <summary>Adds a bone and its mirror image on the other side.</summary>
    public Skeleton WithPair(string bone, string parent, Vector3 position) =>
        With(bone, parent, position)
            .With(HumanBone.Opposite(bone), HumanBone.Opposite(parent), position with { X = -position.X });

    /// <summary>Puts a joint and its mirror image elsewhere; what hangs from them stays where it is.</summary>
    public Skeleton MovingPair(string bone, Vector3 position)
    {
        var bones = _bones.ToArray();
        var (one, other) = (IndexOf(bone), IndexOf(HumanBone.Opposite(bone)));
        bones[one] = bones[one] with { Position = position };
        bones[other] = bones[other] with { Position = position with { X = -position.X } };
        return new Skeleton(bones, IsFourLegged);
    }

    public Skeleton OnFourLegs() => new(_bones, isFourLegged: true);

    /// <summary>
    /// Makes an object for each bone under <paramref name="figure"/>, in the order of <see cref="Bones"/>.
    /// </summary>
    public Transform[] Build(SceneObject figure)
    {
        var built = new Transform[_bones.Length];
        for (var i = 0; i < built.Length; i++)
        {
            var parent = _bones[i].Parent;
            built[i] = new SceneObject(_bones[i].Name, parent < 0 ? figure : built[parent].SceneObject).Transform;
            built[i].LocalPosition = RestOffset(i);
        }
        return built;
    }

    internal Vector3 RestOffset(int index) =>
        _bones[index].Position - (_bones[index].Parent is var parent and >= 0 ? _bones[parent].Position : default);
}
