using System.Globalization;
using System.Text.Json;
using KestromModule.ConfigurationSystem;
using KestromModule.Network;

namespace KestromModule.GoogleSpreadSheet;

/// <summary>Reads and writes a spreadsheet through a web app that does what a form tells it. Rows and columns count from 1.
/// Without the app's address the sheets are files on this machine.</summary>
public sealed class GoogleSheetManager(string sheetId)
{
    const float TimeOut = 30;
    static readonly Dictionary<string, string> FormHeaders = new() { [WebRequestHelper.CONTENT_TYPE] = "application/x-www-form-urlencoded" };

    sealed class State { public bool LogResponse; }

    /// <summary>Also logs what was answered.</summary>
    public static bool logResponse { get => Run.Get<State>().LogResponse; set => Run.Get<State>().LogResponse = value; }

    static string webappURL => Configuration.Get("SheetServiceUrl", "") is { Length: > 0 } service
        ? $"{service}/macros/s/{Configuration.Get("SheetDeploymentId", "")}/exec"
        : "";

    public Task<string[][]?> GetRange(string sheetName, int row, int col, int width, int height) =>
        Read<string[][]>("getRange", Place(sheetName, row, col, width, height));
    public Task<List<string>?> GetRow(string sheetName, int row, int col, int width) =>
        Read<List<string>>("getRow", Place(sheetName, row, col, width: width));
    public Task<List<string>?> GetColumn(string sheetName, int row, int col, int height) =>
        Read<List<string>>("getCol", Place(sheetName, row, col, height: height));
    public Task<string[][]?> GetDataRange(string sheetName) => ReadAll<string[][]>("getDataRange", Place(sheetName));
    public Task<List<string>?> GetSheetNames() => ReadAll<List<string>>("getSheetNames", []);

    public Task<GoogleData?> SetRange(string sheetName, int row, int col, IEnumerable<string[]> values) =>
        Ask("setRange", [.. Place(sheetName, row, col), ("value", Json.Write(values))]);
    public Task<GoogleData?> SetRow(string sheetName, int row, int col, IEnumerable<string> values) =>
        Ask("setRow", [.. Place(sheetName, row, col), ("value", Json.Write(values))]);
    public Task<GoogleData?> SetColumn(string sheetName, int row, int col, IEnumerable<string> values) =>
        Ask("setCol", [.. Place(sheetName, row, col), ("value", Json.Write(values))]);
    public Task<GoogleData?> SetColor(string sheetName, int row, int col, int width, int height, string color) =>
        Ask("setColor", [.. Place(sheetName, row, col, width, height), ("value", color)]);
    public Task<GoogleData?> SetValue(string sheetName, int row, int col, string value) =>
        Ask("setValue", [.. Place(sheetName, row, col), ("value", value)]);
    public Task<GoogleData?> GetValue(string sheetName, int row, int col) => Ask("getValue", Place(sheetName, row, col));

    public Task<GoogleData?> CreateSheet(string sheetName) => Ask("createSheet", Place(sheetName));
    public Task<GoogleData?> CreateSheetIfNotExist(string sheetName) => Ask("createSheetIfNotExist", Place(sheetName));
    public Task<GoogleData?> DeleteSheetIfExist(string sheetName) => Ask("deleteSheetIfExist", Place(sheetName));

    // These cannot do without an answer.

    public async Task<bool> HasSheet(string sheetName) =>
        bool.TryParse((await Ask("hasSheet", Place(sheetName)))?.value, out var has) ? has : throw new FormatException("Nobody knows whether it exists");
    public async Task<int> GetLastRow(string sheetName) =>
        int.TryParse((await Ask("getLastRow", Place(sheetName)))?.value, CultureInfo.InvariantCulture, out var row) ? row : throw new FormatException("Nobody knows its last row");
    public async Task<int> GetFirstEmptyRow(string sheetName) => await GetLastRow(sheetName) + 1;

    static (string, string)[] Place(string sheetName, int? row = null, int? col = null, int? width = null, int? height = null)
    {
        (string Name, int? Number)[] numbers = [("row", row), ("col", col), ("width", width), ("height", height)];
        return [("sheetName", sheetName), .. numbers.Where(part => part.Number != null).Select(part => (part.Name, $"{part.Number}"))];
    }

    async Task<T?> Read<T>(string order, (string, string)[] fields) where T : class =>
        (await Ask(order, fields))?.value is { Length: > 0 } value ? Json.Read<T>(value) : null;

    async Task<T?> ReadAll<T>(string order, (string, string)[] fields) where T : class
    {
        var found = await Read<T>(order, fields);
        if (found == null) Log.Plain("result.value == null");
        return found;
    }

    Task<GoogleData?> Ask(string order, (string Name, string Value)[] fields)
    {
        var form = new Dictionary<string, string> { ["order"] = order, ["sheetId"] = sheetId };
        foreach (var (name, value) in fields) form[name] = value;
        return Post(form);
    }

    /// <summary>None where there is no usable answer.</summary>
    public static async Task<GoogleData?> Post(IReadOnlyDictionary<string, string> form)
    {
        if (webappURL is not { Length: > 0 } url) return SheetFiles.Answer(form);
        Log.Plain("sending request...");
        var (error, text) = await WebRequestHelper.Post(url, Request.TextOf(form), TimeOut, FormHeaders);
        Log.Plain($"done: {!error.isNetworkError}");
        if (error.text != null) Log.Error(error.text);
        else if (logResponse) Log.Plain("respond: " + text);
        return error.isNetworkError ? null : ReadAnswer(text!);
    }

    static GoogleData? ReadAnswer(string text)
    {
        try
        {
            return Json.Read<GoogleData>(text);
        }
        catch (JsonException e)
        {
            Log.Error($"json deserialize error: {e.Message}, respond text={text}");
            return null;
        }
    }
}
