using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit;

/// <summary>Steps for every prop of a stack or a row.</summary>
public static class PropGroups
{
    public static Prop[] Tagged<T>(this Prop[] props)
        where T : Component, new() => props.Each(prop => prop.Tagged<T>());

    public static Prop[] Each(this Prop[] props, Action<Prop> wire)
    {
        Array.ForEach(props, wire);
        return props;
    }
}
