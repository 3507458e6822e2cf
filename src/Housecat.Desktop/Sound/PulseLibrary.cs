/*
 * Declares the C functions, constants and structs through which PulseSpeaker plays. A loop comes
 * first, then a context on the loop's api, then a stream on that context. Connecting only begins
 * the work: states change and sound moves while pa_mainloop_iterate is called. The loop is freed
 * last, since the context depends on it.
 */
using System.Runtime.InteropServices;

namespace Housecat.Desktop.Sound;

/// <summary>What <see cref="PulseSpeaker"/> needs of the sound server's own library.</summary>
internal static unsafe partial class PulseLibrary
{
    /// <summary>
    /// PulseSpeaker tries to load this first, because calling a function of a missing library
    /// throws.
    /// </summary>
    public const string Name = "libpulse.so.0";

    public const int Float32 = 5;
    /// <summary>
    /// A failed context has state 5 and a failed stream 3, so waiting until the state is no longer
    /// below the wanted one ends on failure too.
    /// </summary>
    public const int ContextReady = 4;
    public const int StreamReady = 2;

    /// <summary>Looks for a server without starting one, which the desktop does better.</summary>
    public const int NoStarting = 1;

    /// <summary>Lets the wanted delay include that of the device.</summary>
    public const int AdjustLatency = 0x2000;

    /// <summary>Leaves a field of <see cref="BufferSizes"/> to the server.</summary>
    public const uint Default = uint.MaxValue;

    [LibraryImport(Name)]
    public static partial nint pa_mainloop_new();

    [LibraryImport(Name)]
    public static partial nint pa_mainloop_get_api(nint loop);

    /// <summary>
    /// With 0 for waits it returns at once. A result above 0 means that something was handled and
    /// more may follow, and a negative one is an error.
    /// </summary>
    [LibraryImport(Name)]
    public static partial int pa_mainloop_iterate(nint loop, int waits, int* result);

    [LibraryImport(Name)]
    public static partial void pa_mainloop_free(nint loop);

    [LibraryImport(Name, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint pa_context_new(nint api, string program);

    [LibraryImport(Name)]
    public static partial int pa_context_connect(nint context, byte* server, int flags, void* spawning);

    [LibraryImport(Name)]
    public static partial int pa_context_get_state(nint context);

    [LibraryImport(Name)]
    public static partial void pa_context_disconnect(nint context);

    [LibraryImport(Name)]
    public static partial void pa_context_unref(nint context);

    [LibraryImport(Name, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint pa_stream_new(nint context, string name, SampleFormat* format, void* channels);

    [LibraryImport(Name)]
    public static partial int pa_stream_connect_playback(
        nint stream,
        byte* device,
        BufferSizes* sizes,
        int flags,
        void* volume,
        nint synchronised
    );

    [LibraryImport(Name)]
    public static partial int pa_stream_get_state(nint stream);

    /// <summary>
    /// The text belongs to the stream. Returned as a string, it would be freed by the marshaller,
    /// so the caller copies it from the pointer.
    /// </summary>
    [LibraryImport(Name)]
    public static partial nint pa_stream_get_device_name(nint stream);

    [LibraryImport(Name)]
    public static partial nuint pa_stream_writable_size(nint stream);

    /// <summary>
    /// Size is in bytes. With null for free the library copies the samples, so the caller may reuse
    /// its buffer at once.
    /// </summary>
    [LibraryImport(Name)]
    public static partial int pa_stream_write(nint stream, float* data, nuint size, void* free, long offset, int seek);

    [LibraryImport(Name)]
    public static partial void pa_stream_unref(nint stream);

    [StructLayout(LayoutKind.Sequential)]
    public struct SampleFormat
    {
        public int Format;
        public uint Rate;
        public byte Channels;
    }

    /// <summary>Bytes.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct BufferSizes
    {
        /// <summary>
        /// The fields stand in the order of the C struct and must not be moved.
        /// </summary>
        public uint Most;
        public uint Target;
        public uint BeforeStart;
        public uint SmallestRequest;
        public uint Recorded;
    }
}
