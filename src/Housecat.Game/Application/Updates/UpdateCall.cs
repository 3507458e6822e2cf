namespace Housecat.Game.Application.Updates;

/// <summary>A registered update, with the handle that can take it back.</summary>
internal readonly record struct UpdateCall(Action Method, UpdateHandle UpdateHandle);
