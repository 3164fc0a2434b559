using KestromModule.GoogleSpreadSheet;

namespace KestromModule.CheatPad;

/// <summary>Writes results into a sheet, below what it holds already. Rows wait until the sheet is ready.</summary>
public sealed class SolverResultLogger(string sheetId)
{
    readonly GoogleSheetManager sheetManager = new(sheetId);
    int columnOffset;
    Task ready = Task.CompletedTask;

    public string SheetName { get; set; } = "";
    public bool IsValidSheet => SheetName != "";

    /// <summary>A sheet that cannot be prepared takes no rows.</summary>
    public async Task Create(string sheetName, IBaseSheetData? header)
    {
        SheetName = sheetName;
        await (ready = PrepareAsync());
        if (IsValidSheet && header != null) await sheetManager.SetRow(SheetName, 1, 1, header.GetValue());
    }

    async Task PrepareAsync()
    {
        try
        {
            if (await sheetManager.HasSheet(SheetName)) columnOffset = Math.Max(0, await sheetManager.GetLastRow(SheetName) - 1);
            else if (await sheetManager.CreateSheet(SheetName) == null) throw new FormatException("It cannot be created");
        }
        catch (FormatException e)
        {
            Log.Error($"No results are written to the sheet {SheetName}: {e.Message}");
            SheetName = "";
        }
    }

    public Task SetRow(int row, int column, IBaseSheetData rowData) => SetRange(row, column, [rowData]);

    public async Task SetRange(int row, int column, IReadOnlyList<IBaseSheetData> rows)
    {
        await ready;
        if (!IsValidSheet || rows.Count == 0) return;
        var cells = rows.Select(data => data.GetValue()).ToArray();
        if (cells is [var single]) await sheetManager.SetRow(SheetName, columnOffset + row, column, single);
        else await sheetManager.SetRange(SheetName, columnOffset + row, column, cells.Select(line => Fit(line, cells[0].Length)));
    }

    static string[] Fit(string[] line, int width) => [.. line.Take(width), .. Enumerable.Repeat("", Math.Max(0, width - line.Length))];
}
