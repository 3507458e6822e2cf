using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Housecat.Desktop.Sound;

/// <summary>ALSA prints dozens of lines while it looks for a card that is not there. The game says that in one.</summary>
internal static unsafe class AlsaMessages
{
    public static void Silence()
    {
        if (
            NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)
        )
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
