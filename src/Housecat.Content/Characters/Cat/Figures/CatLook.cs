using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>What tells one cat from another.</summary>
internal sealed record CatLook(string Name)
{
    public Colour Fur { get; init; } = Colour.Hex(0xF59E47);
    public Colour Stripes { get; init; } = Colour.Hex(0xD16B29);

    /// <summary>The muzzle, and with <see cref="HasSocks"/> the bib, the belly and the feet.</summary>
    public Colour White { get; init; } = Colour.Hex(0xFFF0D9);
    public Colour Iris { get; init; } = Palette.SpringGreen;
    public Colour Nose { get; init; } = Palette.Coral;
    public Colour Whiskers { get; init; } = Palette.China;

    /// <summary>Over the right eye, and over the left.</summary>
    public (Colour Right, Colour Left)? Patches { get; init; }
    public bool HasSocks { get; init; }

    /// <summary>0 to 1: how broad the stripes are on the brow, and on the rest.</summary>
    public float BrowStripes { get; init; }
    public float BodyStripes { get; init; }

    /// <summary>How thick the trunk is, how long the hair, and how large the ears.</summary>
    public float Girth { get; init; } = 1;
    public float Fluff { get; init; } = 1;
    public float Ears { get; init; } = 1.2f;

    /// <summary>How broad the face is at the cheeks.</summary>
    public float Cheeks { get; init; } = 1;

    /// <summary>How far the eyes are open at rest.</summary>
    public LidPose Lids { get; init; } = new(50, -50, 0);

    /// <summary>0 to 1: how far the mouth stands open.</summary>
    public float Smile { get; init; }

    /// <summary>Hair of the neck falls over what is tied round it.</summary>
    public bool HasRuff { get; init; }

    /// <summary>What it wears, in the figure's space.</summary>
    public Action<Finery>? Wears { get; init; }

    public static CatLook Player { get; } =
        new(nameof(Player))
        {
            HasSocks = true,
            BrowStripes = 0.8f,
            BodyStripes = 0.75f,
            Girth = 1.12f,
            Fluff = 1.2f,
        };
}
