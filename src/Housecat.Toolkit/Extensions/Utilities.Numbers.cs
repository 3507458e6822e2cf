using System.Runtime.CompilerServices;
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

/// <summary>Small helpers that the whole game shares, a file to each subject. This one has numbers and flags.</summary>
public static partial class Utilities
{
    private const int SmallestJobBatch = 64;

    public static bool Approximately(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;

    public static bool Approximately(Vector2 a, Vector2 b, float tolerance) =>
        Vector2.LessThanAll(Vector2.Abs(a - b), new Vector2(tolerance));

    public static bool Approximately(Vector3 a, Vector3 b, float tolerance) =>
        Vector3.LessThanAll(Vector3.Abs(a - b), new Vector3(tolerance));

    public static bool IsValueInRange(this Vector2 range, float value) => range.X <= value && value <= range.Y;

    /// <summary>Whether the number is the start, or a whole number of periods after it.</summary>
    public static bool IsNumberInPeriod(int start, int period, int number) =>
        number == start || (number > start && period > 0 && ((long)number - start) % period == 0);

    public static float Remap(this float value, float min1, float max1, float min2, float max2) =>
        (value - min1) * (max2 - min2) / (max1 - min1) + min2;

    /// <summary>Give both ranges low to high: a range given high to low yields only its ends.</summary>
    public static float RemapClamped(this float value, float min1, float max1, float min2, float max2) =>
        Scalar.Clamp(Remap(Scalar.Clamp(value, min1, max1), min1, max1, min2, max2), min2, max2);

    /// <summary>Rounds up to a multiple of ten.</summary>
    public static int PrettifyNumber(float number) => Scalar.CeilToInt(number / 10f) * 10;

    /// <summary>The factorial, which overflows above 12.</summary>
    public static int Fact(int n)
    {
        var product = 1;
        for (; n > 1; n--)
            product *= n;
        return product;
    }

    public static float Average(float[] numbers) => numbers.Average();

    public static int GetJobBatchSize(int length) => Math.Max(SmallestJobBatch, length / JobSystem.WorkerCount);

    public static int GetThreadsCount()
    {
        ThreadPool.GetMinThreads(out var workers, out _);
        return workers;
    }

    public static int AddFlag(int value, int flagToAdd) => value | flagToAdd;

    public static int RemoveFlag(int value, int flagToRemove) => value & ~flagToRemove;

    public static bool IsSingleFlag<TEnum>(this TEnum flags)
        where TEnum : struct, Enum => BitOperations.IsPow2(Bits(flags));

    public static bool IsContainsAnyFlags<TEnum>(this TEnum value, TEnum flagsToCheck)
        where TEnum : struct, Enum => (Bits(value) & Bits(flagsToCheck)) != 0;

    public static bool IsContainsAllFlags<TEnum>(this TEnum value, TEnum flagsToCheck)
        where TEnum : struct, Enum => (~Bits(value) & Bits(flagsToCheck)) == 0;

    // Convert.ToInt32 would box, and flags are tested in every physics step.
    private static ulong Bits<TEnum>(TEnum flags)
        where TEnum : struct, Enum =>
        Unsafe.SizeOf<TEnum>() switch
        {
            sizeof(byte) => Unsafe.BitCast<TEnum, byte>(flags),
            sizeof(ushort) => Unsafe.BitCast<TEnum, ushort>(flags),
            sizeof(uint) => Unsafe.BitCast<TEnum, uint>(flags),
            _ => Unsafe.BitCast<TEnum, ulong>(flags),
        };
}
