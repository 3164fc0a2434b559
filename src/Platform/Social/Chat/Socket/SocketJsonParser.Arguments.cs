/*
 * Turns the JSON of a packet into the arguments that the subscribed handler declares. ReadData
 * picks the event's name by the packet's type and finds the subscription under it; Fill then goes
 * through the parameter types and takes each value from the message or from the line itself.
 * Without a subscription there are no arguments, only the name.
 */
using System.Globalization;
using System.Text.Json;

namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

// Arguments as their handlers take them.
public sealed partial class SocketJsonParser
{
    (string? name, object?[]? args) ReadData(SocketManager manager, IncomingPacket packet, string payload)
    {
        var socket = manager.Find(packet.Namespace);
        switch (packet.Type)
        {
            case PacketType.None or PacketType.Disconnect:
                return default;
            case PacketType.Connect:
                return (EventSocket.Connect, ReadParameters(socket, socket?.Find(EventSocket.Connect), payload));
            case PacketType.Error when payload.StartsWith('{'):
                return (EventSocket.Error, ReadParameters(socket, socket?.Find(EventSocket.Error), payload));
            case PacketType.Error:
                // An error that is no JSON object is plain text, so it is wrapped here instead of
                // being read, whatever the handler declares.
                return (EventSocket.Error, [new SocketError(0, payload)]);
            case PacketType.Acknowledgement or PacketType.BinaryAcknowledgement:
                var name = $"acknowledgement {packet.Id}";
                return (name, ReadParameters(socket, socket?.Find(name), ReadArray(payload), 0));
            default:
                // What ReadArray throws here is outside the try of ReadEvent and goes up to the
                // caller of Parse.
                return ReadEvent(socket, packet, ReadArray(payload));
        }
    }

    /// <summary>What does not fit its handler is told, and the event comes without it.</summary>
    (string? name, object?[]? args) ReadEvent(EventSocket? socket, IncomingPacket packet, object?[] array)
    {
        var name = array.Length > 0 ? Convert.ToString(array[0], CultureInfo.InvariantCulture) : null;
        // Decode comes here before any bytes have arrived: 0 of 1 gives only the name.
        // MergeAttachements comes again with all of them and gets past this line.
        if (packet.Attachments.Count < packet.AttachmentCount) return (name, null);
        try
        {
            return (name, ReadParameters(socket, socket?.Find(name), array, 1));
        }
        catch (Exception e)
        {
            Debugger.Error($"DefaultJsonParser :: ReadParameters with eventName: {name} : {e.Message}");
            return (name, null);
        }
    }

    object?[]? ReadParameters(EventSocket? socket, Subscription? subscription, object?[] array, int startIdx)
    {
        if (subscription == null || startIdx >= array.Length) return null;
        // The index moves on only when a value is taken from the array, so parameters filled from
        // the line use none up. For `["x","a",5]` and a start of 1, a handler of (EventSocket,
        // string, int) gets the socket, "a" and 5. Parameters past the end get null.
        return Fill(socket, subscription, type => startIdx < array.Length ? ConvertTo(type, array[startIdx++]) : null);
    }

    /// <summary>
    /// Here the whole text is one value, read anew as the type of each parameter that the line does
    /// not fill.
    /// </summary>
    object?[]? ReadParameters(EventSocket? socket, Subscription? subscription, string json) =>
        subscription == null ? null : Fill(socket, subscription, type => Read(json, type));

    /// <summary>What the line itself knows is not taken from the message.</summary>
    static object?[]? Fill(EventSocket? socket, Subscription subscription, Func<Type, object?> next)
    {
        if (subscription.ParameterTypes.Length == 0) return null;
        return [.. subscription.ParameterTypes.Select(type =>
            type == typeof(EventSocket) ? socket
            : type == typeof(SocketManager) ? socket?.Manager
            : type == typeof(Placeholder) ? new Placeholder()
            : next(type))];
    }

    public object? ConvertTo(Type toType, object? value)
    {
        if (value == null) return null;
        var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        if (toType.IsEnum) return Enum.Parse(toType, text, ignoreCase: true);
        if (toType.IsPrimitive) return Convert.ChangeType(value, toType, CultureInfo.InvariantCulture);
        if (toType == typeof(string)) return text;
        if (Nullable.GetUnderlyingType(toType) is { } inner) return ConvertTo(inner, value);
        if (toType.IsInstanceOfType(value)) return value;
        // MergeAttachements has put bytes into the text as base64, which is undone here. Other
        // values are written as JSON and read back as the wanted type.
        return toType == typeof(byte[]) && value is string ? Convert.FromBase64String(text) : Read(Write(value), toType);
    }

    object?[] ReadArray(string json) => (object?[]?)Read(json, typeof(object?[])) ?? [];

    string Write(object? value) => _settings == null ? Json.Write(value) : JsonSerializer.Serialize(value, _settings);
    object? Read(string json, Type type) => _settings == null ? Json.Read(json, type) : JsonSerializer.Deserialize(json, type, _settings);
}
