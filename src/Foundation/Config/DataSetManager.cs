using KestromModule.Utility;
using KestromModule.Wendrow;
using Pexmora;

namespace KestromModule.DataSetManager;

/// <summary>Gives every player one set of levels and stays with it.</summary>
public static class DataSetManager
{
    public const string MasterSetName = "MASTER";
    public const string ManualSetKey = "DataSet_ManualSet";
    public const string PreviousSetKey = "DataSet_PreviousSet";

    sealed class State
    {
        public readonly SubjectManager Subject = new();
        public DataSetHandler? Handler;
        public DataSet? Current;
    }

    static State My => Run.Get<State>();

    public static SubjectManager Subject => My.Subject;
    public static DataSetHandler DataSetHandler => My.Handler ??= LoadDataSetHandler();
    public static IEnumerable<DataSet> Sets => DataSetHandler.dataSets;
    public static IEnumerable<string> Postfixes => Sets.Select(set => set.postfix);

    public static DataSet CurrentSet
    {
        get
        {
            if (My.Current == null) CalculateDataSet();
            return My.Current!;
        }
    }

    public static DataSet GetCurrentSetInfo() => CurrentSet;

    /// <summary>Chosen by hand, it wins over every rule; empty when there is none. The next GetPostfix follows it.</summary>
    public static string ManualPostfix
    {
        get => SettingsStore.GetString(ManualSetKey);
        set
        {
            var isKnown = Find(value) != null;
            if (!isKnown) Log.Error(value + " 세트는 데이터세트들에 없습니다! 포스트픽스를 초기화합니다.");
            SettingsStore.SetString(ManualSetKey, isKnown ? value : "");
        }
    }

    public static bool IsOldPlayer => AppProfile.Current.CurrentVersion != AppProfile.Current.InstallVersion;

    /// <summary>The set to play now.</summary>
    public static string GetPostfix()
    {
        var change = Find(ManualPostfix) ?? Find(CheckOldPlayerCondition());
        if (change != null && change.postfix != CurrentSet.postfix) SetDataSet(change);
        return CurrentSet.postfix;
    }

    /// <summary>What a player who updated from an older version should play, or nothing.</summary>
    public static string CheckOldPlayerCondition()
    {
        if (!IsOldPlayer) return "";
        return DataSetHandler.willUpdateUserGoMaster ? MasterSetName : PostfixToKeep;
    }

    static string PostfixToKeep => DataSetHandler.isNewUserOnly ? "" : Find(SettingsStore.GetString(PreviousSetKey))?.postfix ?? "";

    /// <summary>By the weights of the sets; the same player always gets the same one.</summary>
    public static void CalculateDataSet()
    {
        var total = Sets.Sum(set => set.portion);
        var target = total > 0 ? UserUniqueIndex.GetUniqueIndex(total) : 0;
        var sum = 0;
        if (Sets.FirstOrDefault(set => (sum += set.portion) > target) is not { } chosen)
        {
            SetDataSet(Find(MasterSetName)!);
            return;
        }
        SetDataSet(chosen);
        // An updated player goes back to the stored set, so it must outlive this choice.
        if (!IsOldPlayer || PostfixToKeep == "") SettingsStore.SetString(PreviousSetKey, chosen.postfix);
    }

    public static void SetDataSet(DataSet set)
    {
        My.Current = set;
        AppProfile.Current.SetPrefix("." + set.postfix);
        Subject.GetSubject<IDataSetChanged>().ForEach(listener => listener.OnDataSetChanged(set));
    }

    public static void ChangeToNextDataSet(bool onlyLevelSet) =>
        ChangeByHand(Sets.Where(set => set.isLevelSet || !onlyLevelSet).ToList().NextOrFirst(CurrentSet));

    public static void ChangeToDataSetIndex(int index) => ChangeByHand(DataSetHandler.dataSets[index]);

    static void ChangeByHand(DataSet set)
    {
        ManualPostfix = set.postfix;
        SetDataSet(set);
    }

    static DataSet? Find(string postfix) => Sets.FirstOrDefault(set => set.postfix == postfix);

    static DataSetHandler LoadDataSetHandler()
    {
        var json = LoadJson();
        try
        {
            var handler = Json.Read<DataSetHandler>(json)!;
            var master = handler.dataSets.Single(set => set.postfix == MasterSetName);
            if (!master.isLevelSet) Log.Error("MASTER세트는 반드시 레벨세트여야합니다! 강제로 레벨세트로 전환합니다.");
            master.isLevelSet = true;
            return handler;
        }
        catch (Exception e)
        {
            Log.Error($"{json}을 json으로 파싱하는 데 문제가 발생했습니다.\n{e}");
            return GetDefault();
        }
    }

    static string LoadJson()
    {
        if (Resources.Text("config/datasetmanager.json") is { } text) return text;
        Log.Error("Assets/Resources/datasetmanager.json에 파일이 없습니다.");
        return Json.Write(GetDefault(), indented: true);
    }

    static DataSetHandler GetDefault() => new()
    {
        dataSets = [new DataSet { postfix = MasterSetName, portion = 100, isLevelSet = true }],
        isNewUserOnly = true,
    };
}
