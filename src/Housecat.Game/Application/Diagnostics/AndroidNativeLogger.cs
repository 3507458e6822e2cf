/*
 * Cuts a message into entries of at most 4000 characters and sends each to the runtime's device
 * log with the same priority letter and tag. The letter is the first of the LogPriority member's
 * name, so renaming a member changes the output.
 */
using System.Text;
using Housecat.Engine;

namespace Housecat.Game.Application.Diagnostics;

public enum LogPriority
{
    VERBOSE = AndroidNativeLogger.ANDROID_LOG_VERBOSE,
    DEBUG = AndroidNativeLogger.ANDROID_LOG_DEBUG,
    INFO = AndroidNativeLogger.ANDROID_LOG_INFO,
    WARN = AndroidNativeLogger.ANDROID_LOG_WARN,
    ERROR = AndroidNativeLogger.ANDROID_LOG_ERROR,
}

/// <summary>Writes to the device log, as "D/tag: text".</summary>
public static class AndroidNativeLogger
{
    public const int ANDROID_LOG_VERBOSE = 2;
    public const int ANDROID_LOG_DEBUG = 3;
    public const int ANDROID_LOG_INFO = 4;
    public const int ANDROID_LOG_WARN = 5;
    public const int ANDROID_LOG_ERROR = 6;

    /// <summary>Characters to an entry.</summary>
    public const int MAX_LOG_LENGTH = 4000;

    public static void LogLongMessage(string tag, string? message, LogPriority priority)
    {
        // A null or empty message gives no pieces, so nothing is written. 9000 characters give
        // entries of 4000, 4000 and 1000.
        foreach (var piece in (message ?? "").Chunk(MAX_LOG_LENGTH))
            Runtime.Current.Log.Device($"{priority.ToString()[0]}/{tag}: {new string(piece)}");
    }

    [Uncalled]
    public static void LogLongStringBuilder(string tag, StringBuilder builder, LogPriority priority) =>
        LogLongMessage(tag, builder.ToString(), priority);
}
