namespace Housecat.Content.Kit;

/// <summary>
/// For what is slow to make and needs no runtime, such as clips and figures: spare cores do it while a scene builds its
/// rooms.
/// </summary>
internal static class Ahead
{
    /// <param name="makers">
    /// Each keeps what it makes in <see cref="Shared{T}"/>, where the scene finds it or waits for it.
    /// </param>
    public static void Make(params ReadOnlySpan<Func<object>> makers)
    {
        foreach (var make in makers)
            _ = Task.Run(make);
    }
}
