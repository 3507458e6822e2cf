namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Up to four bones that move a vertex. The weights add up to 1.</summary>
public readonly record struct BoneWeight(Vector4 Weights, int Bone0, int Bone1 = 0, int Bone2 = 0, int Bone3 = 0)
{
    public static BoneWeight Rigid(int bone) => new(Vector4.UnitX, bone);

    public static BoneWeight Between(int from, int to, float t) => new(new Vector4(1 - t, t, 0, 0), from, to);

    /// <summary>The bone that moves the vertex most; the earlier slot on a tie.</summary>
    public (int Bone, float Weight) Dominant
    {
        get
        {
            var best = 0;
            for (var slot = 1; slot < 4; slot++)
            {
                if (Weights[slot] > Weights[best])
                    best = slot;
            }
            return (BoneAt(best), Weights[best]);
        }
    }

    /// <summary>The bone that the weight of the same index belongs to.</summary>
    public int BoneAt(int slot) =>
        slot switch
        {
            0 => Bone0,
            1 => Bone1,
            2 => Bone2,
            _ => Bone3,
        };
}
