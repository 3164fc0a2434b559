using KestromModule.Recorder;

namespace Fennoway.Tests.Foundation;

public sealed class DocumentTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_document_in_the_store_knows_its_keys_and_deletes_only_them()
    {
        SettingsStore.SetInt("other", 1);
        var document = new PrefsDocument("A");
        document.Set("coins", 5);
        document.Set("name", "Mia");
        document.Set("odds", 0.5f);
        document.SaveAll();
        document.SaveAll();

        var again = new PrefsDocument("A");
        Assert.Equal(2, again.Version);
        Assert.Equal("""["coins","name","odds","APrefsDocument_Version","APrefsDocument_Keys"]""", SettingsStore.GetString("APrefsDocument_Keys"));
        Assert.StartsWith("""{"coins":5,"name":"Mia","odds":0.5,"APrefsDocument_Version":2,""", DocumentJsonSerializer.Serialize(again));

        again.DeleteAll();
        Assert.Equal((false, false, true), (SettingsStore.Has("coins"), SettingsStore.Has("APrefsDocument_Keys"), SettingsStore.Has("other")));
    }

    [Fact]
    public void A_document_survives_as_JSON()
    {
        var document = new MemoryDocument();
        document.Set("coins", 5);
        document.Set("list", new[] { 1, 2 });
        document.SaveAll();
        var json = DocumentJsonSerializer.Serialize(document);

        var copy = DocumentJsonSerializer.Deserialize<MemoryDocument>(json)!;
        Assert.Equal((5, 1), (copy.Get("coins", 0), copy.Version));
        Assert.Equal(json, DocumentJsonSerializer.Serialize(copy));
        Assert.Null(DocumentJsonSerializer.Deserialize<MemoryDocument>("null"));
    }
}
