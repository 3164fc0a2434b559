namespace Fennoway.Engine;

/// <summary>An object of the phone, or one of its classes with the static side.</summary>
public sealed class PhoneObject
{
    readonly PhoneClass kind;
    readonly Dictionary<string, object?> fields;

    internal PhoneObject(PhoneClass kind, Dictionary<string, object?> fields) => (this.kind, this.fields) = (kind, fields);

    public string Class => kind.Name;

    public void Call(string method, params object?[] arguments) => kind.Answer(this, method, arguments);
    public T Call<T>(string method, params object?[] arguments) => As<T>(method, kind.Answer(this, method, arguments));

    public T Get<T>(string field) =>
        fields.TryGetValue(field, out var value) ? As<T>(field, value) : throw new PhoneException($"{Class} has no field {field}");
    public void Set(string field, object? value) => fields[field] = value;

    T As<T>(string member, object? value) => value switch
    {
        T right => right,
        null => default!,
        _ => throw new PhoneException($"{Class}.{member} gives a {value.GetType().Name} and no {typeof(T).Name}"),
    };

    public override string ToString() => Class;
}
