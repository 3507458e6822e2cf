/*
 * Supplies the two ways in which SerializableDictionaryBase can store a value: directly in the
 * array, or inside a Storage record. The base calls SetValue for each entry in OnBeforeSerialize
 * and GetValue in OnAfterDeserialize, so the two must undo each other.
 */
namespace Housecat.Toolkit.Collections;

/// <summary>Stores its values as they are.</summary>
public class SerializableDictionary<TKey, TValue>(IDictionary<TKey, TValue>? dict = null)
    : SerializableDictionaryBase<TKey, TValue, TValue>(dict)
    where TKey : notnull
{
    protected override void SetValue(TValue[] storage, int i, TValue value) => storage[i] = value;

    protected override TValue GetValue(TValue[] storage, int i) => storage[i];
}

/// <summary>Wraps each value in a record, for values that are collections themselves.</summary>
public class SerializableDictionary<TKey, TValue, TValueStorage>(IDictionary<TKey, TValue>? dict = null)
    : SerializableDictionaryBase<TKey, TValue, TValueStorage>(dict)
    where TKey : notnull
    where TValueStorage : SerializableDictionary.Storage<TValue>, new()
{
    /// <summary>
    /// The new array holds no records yet, so each slot gets its own.
    /// </summary>
    protected override void SetValue(TValueStorage[] storage, int i, TValue value) =>
        storage[i] = new TValueStorage { data = value };

    protected override TValue GetValue(TValueStorage[] storage, int i) => storage[i].data!;
}

public static class SerializableDictionary
{
    public class Storage<T>
    {
        /// <summary>
        /// Nullable because new() can make a record before it has a value; GetValue passes a null
        /// on unchecked.
        /// </summary>
        public T? data;
    }
}
