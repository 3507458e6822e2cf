/*
 * State keys are plain integers with the category in the third byte, the group in the second and
 * the index in the lowest.
 */
using System.Text;

namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Packs and unpacks state keys: a byte each for category, group and index.</summary>
public static class ActorUtilities
{
    public static int CreateActorStateName(int category, int group, int index) => PackBytes(category, group, index);

    /// <summary>
    /// Each part is cut to its low byte, so 256 becomes 0. Parts 4, 1 and 2 give 0x040102, which is
    /// 262402.
    /// </summary>
    public static int PackBytes(int b1, int b2, int b3) => (byte)b1 << 16 | (byte)b2 << 8 | (byte)b3;

    public static (byte Category, byte Group, byte Index) UnpackActorStateName(int key) => UnpackBytes(key);

    public static (byte, byte, byte) UnpackBytes(int key) => ((byte)(key >> 16), (byte)(key >> 8), (byte)key);

    public static bool CheckCategory(int key, StateCategory category) =>
        UnpackActorStateName(key).Category == ToInt(category);

    /// <summary>
    /// BitCast throws unless both sizes match, so only enums of four bytes work.
    /// </summary>
    public static int ToInt<T>(T value)
        where T : struct, Enum => System.Runtime.CompilerServices.Unsafe.BitCast<T, int>(value);

    /// <summary>"CatInSight" becomes "Cat In Sight".</summary>
    [Uncalled]
    public static string NicifyText(string text)
    {
        var label = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            // A run of capitals stays together: "TVOn" gets no space.
            if (i > 0 && char.IsUpper(text[i]) && !char.IsUpper(text[i - 1]))
                label.Append(' ');
            label.Append(text[i]);
        }
        return label.ToString();
    }
}
