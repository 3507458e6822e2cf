namespace Housecat.Toolkit.Collections;

/// <summary>A dictionary that can lay its entries out as two parallel arrays, and be rebuilt from them.</summary>
public abstract class SerializableDictionaryBase<TKey, TValue, TValueStorage>(IDictionary<TKey, TValue>? dict)
    : Dictionary<TKey, TValue>(dict ?? new Dictionary<TKey, TValue>())
    where TKey : notnull
{
    /// <summary>Only there between <see cref="OnBeforeSerialize"/> and <see cref="OnAfterDeserialize"/>.</summary>
    public TKey[]? m_keys;
    public TValueStorage[]? m_values;

    public void CopyFrom(IDictionary<TKey, TValue> source)
    {
        var pairs = source.ToArray();
        Clear();
        foreach (var (key, value) in pairs)
            this[key] = value;
    }

    /// <summary>Not a copy.</summary>
    public Dictionary<TKey, TValue> ToDictionary() => this;

    public void OnBeforeSerialize()
    {
        (m_keys, m_values) = ([.. Keys], new TValueStorage[Count]);
        for (var i = 0; i < Count; i++)
            SetValue(m_values, i, this[m_keys[i]]);
    }

    /// <summary>Arrays that don't match are ignored. Of two equal keys the later wins.</summary>
    public void OnAfterDeserialize()
    {
        if (m_keys is null || m_values is null || m_keys.Length != m_values.Length)
            return;
        Clear();
        for (var i = 0; i < m_keys.Length; i++)
            this[m_keys[i]] = GetValue(m_values, i);
        (m_keys, m_values) = (null, null);
    }

    protected abstract void SetValue(TValueStorage[] storage, int i, TValue value);

    protected abstract TValue GetValue(TValueStorage[] storage, int i);
}
