using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Fennoway.Services;

/// <summary>The teams' rooms. Members hear everything there; others only what is in their own name or about them: who awaits admission, who
/// has just left.</summary>
sealed class Chat(Wire wire, Store store, Roster roster, ChatBook book)
{
    sealed record Guest(SocketLine Line, string Id)
    {
        public HashSet<string> Rooms { get; } = [];
        public bool IsKnown { get; set; }
    }

    public record Id(string Cid);
    public record Outcome(bool Result);
    public record HeartFrom(string UserName);
    public record HeartCount(string TeamId, string RequestUserId, string SenderUserId, string Type);
    public record Gone(string TeamId, string ChatId);
    public record Kicked(string TeamId, string UserId);

    readonly List<Guest> guests = [];

    public void Map(WebApplication app) => app.MapGet("/corvin/socket/", Welcome);

    async Task Welcome(HttpContext call)
    {
        var player = await store.Turn(() => Accounts.PlayerOf(store, call.Request.Headers["apiKey"].ToString(), wire.Moment));
        if (player == null || !call.WebSockets.IsWebSocketRequest || call.Request.Query["EIO"] != "4")
        {
            call.Response.StatusCode = player == null ? 401 : 400;
            return;
        }
        await using var line = new SocketLine(await call.WebSockets.AcceptWebSocketAsync(), wire.Time, call.RequestAborted);
        var guest = new Guest(line, player);
        await store.Turn(() => guests.Add(guest));
        try
        {
            await line.Listen(entered: () => line.Send("requestInfo", new Id(line.Id)),
                heard: (name, said) => store.Turn(() => Hear(guest, name, said)));
        }
        finally
        {
            await store.Turn(() => { guests.Remove(guest); });
        }
    }

    void Hear(Guest guest, string name, Said said)
    {
        if (name == "responseInfo") guest.IsKnown = said.UserId == guest.Id;
        if (!guest.IsKnown) return;
        switch (name)
        {
            case "enterTeamChat": Enter(guest, said); break;
            case "leaveTeamChat": Leave(guest, said); break;
            case "chatlog": Tell(guest, "chatlog", book.Of(said.TeamId).Where(log => MayHear(guest.Id, log)).ToArray()); break;
            case "chat": Write(guest, said); break;
            case "requestHeart": AskForHearts(guest, said); break;
            case "sendHeart": GiveHeart(guest, said); break;
            case "checkHeartMessage": Tell(guest, "heartMessage", book.HeartsFor(guest.Id).ToArray()); break;
            case "heartMessageReceive": book.Received(guest.Id); break;
            case "deleteChat": Delete(guest, said); break;
            case "kick": Kick(guest, said); break;
        }
    }

    void Enter(Guest guest, Said said)
    {
        var mayEnter = roster.RankOf(guest.Id, said.TeamId) != null;
        if (mayEnter) guest.Rooms.Add(said.TeamId);
        Tell(guest, "enterTeamResult", new Outcome(mayEnter));
    }

    void Leave(Guest guest, Said said)
    {
        guest.Rooms.Remove(said.TeamId);
        Tell(guest, "leaveTeamResult", new Outcome(true));
    }

    void Write(Guest guest, Said said)
    {
        if (!guest.Rooms.Contains(said.TeamId) || !Wire.CanBeShown(said.Message, said.UserName)) return;
        var rank = roster.RankOf(guest.Id, said.TeamId);
        var mayWrite = rank switch
        {
            // Unless they were the last one, with whom the team is gone.
            null => said is { Type: "s", SubType: "leave" } && roster.Find(said.TeamId) != null,
            Roster.Awaiting => said.Type == "j",
            _ => said.Type is "n" or "s",
        };
        if (!mayWrite) return;
        Add(said.TeamId, said.Type, said.SubType, IsWelcome(guest, said) ? said.UserId : guest.Id, said.UserName, said.Message);
        // One farewell, not a place to shout from.
        if (rank == null) guest.Rooms.Remove(said.TeamId);
    }

    /// <summary>An officer writes it in the name of whom they have admitted, who hears of it by that.</summary>
    bool IsWelcome(Guest guest, Said said) => said is { Type: "s", SubType: "accept" }
        && roster.IsOfficer(guest.Id, said.TeamId) && IsMember(said.UserId, said.TeamId);

    void AskForHearts(Guest guest, Said said)
    {
        if (IsMember(guest.Id, said.TeamId) && Wire.CanBeShown(said.Message, said.RequestUserName))
            Add(said.TeamId, "h", "", guest.Id, said.RequestUserName, said.Message);
    }

    void Add(string team, string type, string subType, string writer, string name, string message)
    {
        var log = book.Add(team, type, subType, writer, roster.NameOf(writer, team) ?? name, message);
        TellRoom(team, writer, "chat", log);
    }

    void GiveHeart(Guest guest, Said said)
    {
        if (guest.Id == said.RequestUserId || !IsMember(guest.Id, said.TeamId) || !book.Give(said.TeamId, said.RequestUserId, guest.Id)) return;
        var name = roster.NameOf(guest.Id, said.TeamId)!;
        TellRoom(said.TeamId, said.RequestUserId, "raiseHeartCount", new HeartCount(said.TeamId, said.RequestUserId, guest.Id, "h"));
        // Some may be dead, and not known to be yet.
        var lines = guests.FindAll(other => other.IsKnown && other.Id == said.RequestUserId);
        foreach (var line in lines) Tell(line, "heartReceive", new HeartFrom(name));
        if (lines.Count == 0) book.Keep(said.RequestUserId, guest.Id, name);
    }

    void Delete(Guest guest, Said said)
    {
        var writer = book.WriterOf(said.ChatId, said.TeamId);
        if (writer == null || (writer != guest.Id && !roster.IsOfficer(guest.Id, said.TeamId))) return;
        book.Delete(said.ChatId);
        TellRoom(said.TeamId, writer, "deleteChat", new Gone(said.TeamId, said.ChatId));
    }

    /// <summary>Told after they were removed from the team.</summary>
    void Kick(Guest guest, Said said)
    {
        if (!roster.IsOfficer(guest.Id, said.TeamId) || roster.RankOf(said.UserId, said.TeamId) != null) return;
        TellRoom(said.TeamId, said.UserId, "kick", new Kicked(said.TeamId, said.UserId));
        foreach (var other in guests.Where(other => other.Id == said.UserId)) other.Rooms.Remove(said.TeamId);
    }

    void TellRoom<T>(string team, string about, string name, T what)
    {
        foreach (var guest in guests)
            if (guest.Rooms.Contains(team) && MayHear(guest.Id, team, about)) Tell(guest, name, what);
    }

    void Tell<T>(Guest guest, string name, T what) => store.Then(() => guest.Line.Send(name, what));

    bool MayHear(string player, ChatBook.Log log) => MayHear(player, log.TeamId, log.UserId);

    bool MayHear(string player, string team, string about) => player == about || IsMember(player, team);

    bool IsMember(string player, string team) => roster.RankOf(player, team) is not (null or Roster.Awaiting);
}
