namespace KestromPlatform.Corvin;

/// <summary>How an operation of the teams ended.</summary>
public readonly record struct DBResult(DBErrorCode error)
{
    public override string ToString() => $"DBResult error:{error}";
}

/// <summary>The same with what it brought.</summary>
public readonly record struct DBResult<T>(DBErrorCode error, T data)
{
    public DBResult(T data) : this(DBErrorCode.None, data) { }

    public override string ToString() => $"DBResult error:{error}";
}

/// <summary>Nothing uses it yet.</summary>
public readonly record struct DBResult<T1, T2>(DBErrorCode error, T1 data1, T2 data2)
{
    public DBResult(T1 data1, T2 data2) : this(DBErrorCode.None, data1, data2) { }

    public override string ToString() => $"DBResult error:{error}";
}
