using System.Collections.Concurrent;
using System.Text;

namespace Housecat.Engine.Storage;

/// <summary>
/// The player's files, by names such as "Photos/1.jpg". With no path they are kept in memory.
/// Disk failures reach the caller; <see cref="IsDiskFailure"/> tells them.
/// </summary>
public sealed class DataFolder(string? path)
{
    private const string FolderName = "housecat";
    private const string UnfinishedSuffix = ".tmp";

    private readonly ConcurrentDictionary<string, byte[]> _memory = new();

    /// <summary>In the user's data folder: on Linux, XDG_DATA_HOME or ~/.local/share.</summary>
    public static string DefaultPath =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            FolderName
        );

    /// <summary>The folder on disk, if there is one.</summary>
    public string? Root { get; } = path is null ? null : Path.GetFullPath(path);

    public static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;

    public bool Exists(string name) =>
        OnDisk(name) is not { } file
            ? _memory.ContainsKey(name)
            : new FileInfo(file) is { Exists: true } found
                && found.ResolveLinkTarget(returnFinalTarget: true) is not { Exists: false };

    /// <summary>Null if there is no such file.</summary>
    public byte[]? ReadBytes(string name) =>
        !Exists(name) ? null
        : OnDisk(name) is { } file ? File.ReadAllBytes(file)
        : [.. _memory[name]];

    /// <summary>Null if there is no such file.</summary>
    public string? ReadText(string name) => ReadBytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Replaces the file all at once, so that a crash leaves either the old contents or the new.</summary>
    /// <param name="name">The file to write.</param>
    /// <param name="bytes">Its new contents.</param>
    /// <param name="keepOldAs">A file beside it that receives the old contents.</param>
    public void WriteBytes(string name, ReadOnlySpan<byte> bytes, string? keepOldAs = null)
    {
        if (OnDisk(name) is not { } file)
        {
            if (keepOldAs is not null && _memory.TryGetValue(name, out var old))
                _memory[keepOldAs] = old;
            _memory[name] = bytes.ToArray();
            return;
        }

        // A player may keep the file elsewhere, behind a link.
        var linked = new FileInfo(file) is { LinkTarget: not null } link
            ? link.ResolveLinkTarget(returnFinalTarget: true)
            : null;
        file = linked?.FullName ?? file;

        // A missing folder behind a link may be a disk that isn't there.
        if (linked is null)
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var unfinished = file + UnfinishedSuffix;
        using (var stream = File.Create(unfinished))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        if (keepOldAs is not null && File.Exists(file))
        {
            // The linked file may be on another disk, where it can't be renamed to the copy.
            if (linked is null)
            {
                File.Replace(unfinished, file, OnDisk(keepOldAs));
                return;
            }

            File.Copy(file, OnDisk(keepOldAs)!, overwrite: true);
        }

        File.Move(unfinished, file, overwrite: true);
    }

    public void WriteText(string name, string text) => WriteBytes(name, Encoding.UTF8.GetBytes(text));

    public void AppendBytes(string name, ReadOnlySpan<byte> bytes)
    {
        if (OnDisk(name) is { } file)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.AppendAllBytes(file, bytes);
        }
        else
            _memory[name] = [.. _memory.GetValueOrDefault(name, []), .. bytes];
    }

    public void AppendText(string name, string text) => AppendBytes(name, Encoding.UTF8.GetBytes(text));

    /// <summary>Does nothing if there is no such file.</summary>
    public void Delete(string name)
    {
        if (OnDisk(name) is not { } file)
            _memory.TryRemove(name, out _);
        else if (File.Exists(file))
            File.Delete(file);
    }

    /// <summary>Renames a file that is in the way to a free name that tells why, and returns that name.</summary>
    public string SetAside(string name, string why)
    {
        var aside = FreeName($"{name}.{why}");
        if (OnDisk(name) is { } file)
            File.Move(file, OnDisk(aside)!);
        else if (_memory.TryRemove(name, out var bytes))
            _memory[aside] = bytes;
        return aside;
    }

    /// <summary>That name with the first number that no file has yet.</summary>
    public string FreeName(string name) =>
        Enumerable.Range(1, int.MaxValue).Select(n => $"{name}-{n}").First(next => !Exists(next));

    private string? OnDisk(string name)
    {
        if (Path.IsPathRooted(name) || name.Split('/', '\\').Any(step => step is "" or ".."))
            throw new ArgumentException($"'{name}' is not a name inside the data folder.", nameof(name));
        return Root is null ? null : Path.Combine(Root, name);
    }
}
