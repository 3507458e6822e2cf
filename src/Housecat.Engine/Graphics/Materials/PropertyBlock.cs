/*
 * Stores shader values in a dictionary by property id and counts every change in Version, by which
 * a cache can tell that it is stale. The typed setters end in Set, and the typed getters in the
 * virtual TryGet, so a subclass that overrides TryGet changes what all of them read. Numbers lie
 * in a Vector4, while textures and float arrays lie in the value's Reference.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// Values for shaders, by name. Floats, integers, colours and vectors are one kind and can be read as each other.
/// </summary>
public class PropertyBlock
{
    /// <summary>
    /// Scale in X and Y, offset in Z and W: the texture once over, not shifted.
    /// </summary>
    private static readonly Vector4 PlainTiling = new(1, 1, 0, 0);

    private readonly Dictionary<int, PropertyValue> _values = [];

    /// <summary>Changes with any value.</summary>
    public int Version { get; protected set; }

    /// <summary>
    /// Looks at the block's own values only, whereas Has asks TryGet and so may count a subclass's
    /// fallbacks.
    /// </summary>
    public bool IsEmpty => _values.Count == 0;

    public virtual bool TryGet(ShaderProperty property, out PropertyValue value) =>
        _values.TryGetValue(property.Id, out value);

    public bool Has(ShaderProperty property) => TryGet(property, out _);

    public float GetFloat(ShaderProperty property) => GetVector(property).X;

    /// <summary>
    /// Cuts off the fraction. Integers are stored as floats, so they are exact only up to
    /// 16,777,216 either side of zero.
    /// </summary>
    public int GetInt(ShaderProperty property) => (int)GetFloat(property);

    public Vector4 GetVector(ShaderProperty property) => TryGet(property, out var value) ? value.Numbers : default;

    public Colour GetColour(ShaderProperty property) => (Colour)GetVector(property);

    public Texture? GetTexture(ShaderProperty property) =>
        TryGet(property, out var value) ? value.Reference as Texture : null;

    /// <summary>
    /// Empty when the property is missing or holds something else. The span looks into the stored
    /// array, so a later SetFloats of the same length changes what it shows.
    /// </summary>
    public ReadOnlySpan<float> GetFloats(ShaderProperty property) =>
        TryGet(property, out var value) ? value.Reference as float[] : null;

    /// <summary>
    /// Four floats make a vector and a remainder is dropped: ten floats give two vectors.
    /// </summary>
    public ReadOnlySpan<Vector4> GetVectors(ShaderProperty property) =>
        MemoryMarshal.Cast<float, Vector4>(GetFloats(property));

    public Vector2 GetTextureScale(ShaderProperty texture) => TilingOf(texture).AsVector2();

    public Vector2 GetTextureOffset(ShaderProperty texture) => new(TilingOf(texture).Z, TilingOf(texture).W);

    public void SetFloat(ShaderProperty property, float value) => SetVector(property, new Vector4(value, 0, 0, 0));

    public void SetInt(ShaderProperty property, int value) => SetFloat(property, value);

    public void SetVector(ShaderProperty property, Vector3 value) => SetVector(property, new Vector4(value, 0));

    public void SetVector(ShaderProperty property, Vector4 value) => Set(property, new PropertyValue(value));

    public void SetColour(ShaderProperty property, Colour value) => SetVector(property, value);

    /// <summary>
    /// Null is stored like any texture: the property then counts as set, and reads as no texture.
    /// </summary>
    public void SetTexture(ShaderProperty property, Texture? texture) =>
        Set(property, new PropertyValue(default, texture));

    /// <summary>
    /// Scale and offset share one vector, so the present one is read first and its other half is
    /// kept.
    /// </summary>
    public void SetTextureScale(ShaderProperty texture, Vector2 scale) =>
        SetVector(texture.Tiling, TilingOf(texture) with { X = scale.X, Y = scale.Y });

    public void SetTextureOffset(ShaderProperty texture, Vector2 offset) =>
        SetVector(texture.Tiling, TilingOf(texture) with { Z = offset.X, W = offset.Y });

    public void SetMatrix(ShaderProperty property, in Matrix4x4 value) =>
        SetFloats(property, MemoryMarshal.Cast<Matrix4x4, float>(new ReadOnlySpan<Matrix4x4>(in value)));

    public void SetVectors(ShaderProperty property, ReadOnlySpan<Vector4> values) =>
        SetFloats(property, MemoryMarshal.Cast<Vector4, float>(values));

    /// <summary>Copies the values, and allocates only when their count changes.</summary>
    public void SetFloats(ShaderProperty property, ReadOnlySpan<float> values)
    {
        // Looks in the dictionary and not through TryGet, so that an array from a subclass's
        // fallback is never written to.
        if (_values.GetValueOrDefault(property.Id).Reference is not float[] array || array.Length != values.Length)
            array = new float[values.Length];
        values.CopyTo(array);
        // Needed even when the array is the old one, because Set raises Version.
        Set(property, new PropertyValue(default, array));
    }

    public void Clear()
    {
        _values.Clear();
        Version++;
    }

    /// <summary>Replaces every value with those of another block.</summary>
    public void CopyFrom(PropertyBlock source)
    {
        // Clearing first would otherwise wipe the very values to be copied.
        if (source == this)
            return;

        Clear();
        // SetFloats writes into the array in place, so a shared one would carry changes from one
        // block to the other.
        foreach (var (id, value) in source._values)
            _values[id] = value.Reference is float[] array ? value with { Reference = array.Clone() } : value;
    }

    internal void ExchangeTextures(Func<Texture, Texture> exchange)
    {
        // Goes over a snapshot, because the loop writes to the dictionary.
        foreach (var (id, value) in _values.ToArray())
        {
            if (value.Reference is Texture texture)
                _values[id] = value with { Reference = exchange(texture) };
        }
        Version++;
    }

    private Vector4 TilingOf(ShaderProperty texture) =>
        TryGet(texture.Tiling, out var value) ? value.Numbers : PlainTiling;

    private void Set(ShaderProperty property, PropertyValue value)
    {
        _values[property.Id] = value;
        Version++;
    }
}
