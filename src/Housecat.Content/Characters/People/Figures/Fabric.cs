namespace Housecat.Content.Characters.People.Figures;

/// <summary>
/// What a garment is made of, as Figure.glsl draws it: so many stitches across the shape's texture and so many along
/// it.
/// </summary>
public readonly record struct Fabric
{
    private readonly Vector3 _weave;

    private Fabric(float across, float along, float kind) => _weave = new Vector3(across, along, kind);

    /// <summary>Wool, in columns of stitches.</summary>
    public static Fabric Knit(float across, float along) => new(across, along, 1);

    /// <summary>The ribs of a cuff or a welt. One of the numbers is 0: ribs run one way.</summary>
    public static Fabric Ribbed(float across, float along = 0) => new(across, along, 2);

    /// <summary>Cotton with a white spot to each square.</summary>
    public static Fabric Spotted(float across, float along) => new(across, along, 3);

    /// <summary>
    /// Slanting threads: denim, gabardine. Only a nose on the cloth sees them. Any wider, they look like bad shadows.
    /// </summary>
    public static Fabric Serge(float across, float along) => new(3 * across, 3 * along, 4);

    /// <summary>Lace with a hole to each square.</summary>
    public static Fabric Eyelets(float across, float along) => new(across, along, 5);

    /// <summary>Its own colour and cream by turns.</summary>
    public static Fabric Striped(float across) => new(across, 1, 6);

    /// <summary>So many stitches round the edge of a patch.</summary>
    public static Fabric Sewn(float across) => new(across, 1, 7);

    /// <summary>Moves the stitches of <see cref="Sewn"/> to the mouth of a pocket.</summary>
    public static Vector2 SewnAtTop(Vector2 uv) => new(uv.X, 0.06f + 2 * (1 - uv.Y));

    /// <summary>Short fur, as Coat.glsl draws it: so many hairs round a part, and so many rows along it.</summary>
    public static Fabric Fur(float across, float along) => new(across, along, 8);

    /// <summary>None: what is scratched here gets a weal, not a pulled thread.</summary>
    public static Fabric Skin => new(0, 0, 0.25f);

    /// <summary>Skin with the lines of a palm, whose texture is measured in palms from the wrist.</summary>
    public static Fabric Palm => new(1, 1, 0.3f);

    /// <summary>
    /// Skin with the lines of a finger's joints, and with a nail where its texture is a piece's last.
    /// </summary>
    public static Fabric Finger => new(1, 1, 0.2f);

    /// <summary>What the shader is told at a point of the shape's texture.</summary>
    internal Vector3 At(Vector2 uv) => _weave * new Vector3(uv, 1);
}
