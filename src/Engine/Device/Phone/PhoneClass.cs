namespace Fennoway.Engine;

/// <summary>How a stand-in answers one of its methods.</summary>
public delegate object? PhoneAnswer(PhoneObject self, object?[] arguments);

/// <summary>Stands in for one of the phone's classes: a table of answers.</summary>
public sealed class PhoneClass
{
    readonly Dictionary<string, PhoneAnswer> methods = [];
    readonly Dictionary<string, object?> fields = [];

    internal PhoneClass(string name)
    {
        Name = name;
        Statics = new PhoneObject(this, fields);
    }

    public string Name { get; }
    internal PhoneObject Statics { get; }
    internal bool IsEmpty => methods.Count == 0 && fields.Count == 0;

    public PhoneClass On(string method, PhoneAnswer answer) { methods[method] = answer; return this; }
    /// <summary>Always the same answer; none for a method that returns nothing.</summary>
    public PhoneClass On(string method, object? answer = null) => On(method, (_, _) => answer);
    /// <summary>A static field, and what each new object begins with.</summary>
    public PhoneClass With(string field, object? value) { fields[field] = value; return this; }

    public PhoneObject New() => new(this, new Dictionary<string, object?>(fields));

    internal object? Answer(PhoneObject self, string method, object?[] arguments)
    {
        Phone.Record(new PhoneCall(Name, method, arguments));
        return methods.TryGetValue(method, out var answer) ? answer(self, arguments) : throw new PhoneException($"{Name} has no method {method}");
    }
}
