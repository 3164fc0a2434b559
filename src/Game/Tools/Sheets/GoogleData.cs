namespace KestromModule.GoogleSpreadSheet;

/// <summary>What the sheet service answers.</summary>
public sealed class GoogleData
{
    public string? sheetId { get; set; }
    public string? sheetName { get; set; }
    public int col { get; set; }
    public int row { get; set; }
    public int width { get; set; }
    public int height { get; set; }
    public string? order { get; set; }
    public string? result { get; set; }
    public string? msg { get; set; }
    /// <summary>Cells as JSON, a number, or "true".</summary>
    public string? value { get; set; }
}
