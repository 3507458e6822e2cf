using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>
/// An X server's complaint ends the process, as one about a broken OpenGL driver does. For as long as this lives, the
/// call that it is about fails instead.
/// </summary>
internal sealed unsafe class XErrors : IDisposable
{
    private readonly delegate* unmanaged<nint, nint> _setHandler;
    private readonly nint _default;

    public XErrors()
    {
        if (
            !OperatingSystem.IsLinux()
            || !NativeLibrary.TryLoad("libX11.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var set)
        )
            return;

        delegate* unmanaged<nint, nint, int> ignore = &Ignore;
        _setHandler = (delegate* unmanaged<nint, nint>)set;
        _default = _setHandler((nint)ignore);
    }

    public void Dispose()
    {
        if (_setHandler is not null)
            _setHandler(_default);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;
}
