namespace Fennoway.Tests.Engine;

public sealed class TextLayoutTests : IDisposable
{
    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    static TextLayout Lay(string text, float? room = null) => new(new TaggedText(text, 30), new TextStyle(), 30, room);

    /// <summary>Each run in the order of the eye: which font writes it, and what.</summary>
    static string Seen(string text) => string.Join(" | ", Lay(text).Lines[0].Runs.Select(r =>
        $"{(r.Font == null ? "picture" : r.Font.Split('-')[0])}{(r.Level % 2 == 1 ? "<" : ">")}{text[r.Start..r.End]}"));

    [Theory]
    [InlineData("Level 12!", "fredoka>Level 12!")]
    [InlineData("레벨 12", "jua>레벨 | fredoka>12")]
    [InlineData("コイン100枚", "m>コイン | fredoka>100 | m>枚")]
    [InlineData("开始第3关", "zcool>开始第 | fredoka>3 | zcool>关")]
    [InlineData("開始第3關", "noto>開始第 | fredoka>3 | noto>關")]
    [InlineData("เริ่มเลย", "mitr>เริ่มเลย")]
    [InlineData("सबसे तेज़ 1", "baloo>सबसे तेज़ | fredoka>1")]
    [InlineData("Nina 👨‍👩‍👧🏽 🏁", "fredoka>Nina | noto>👨‍👩‍👧🏽🏁")]
    [InlineData("العب 250 مرة", "baloo<\u0020مرة | fredoka>250 | baloo<العب\u0020")]
    [InlineData("Team نجوم 7 wins", "fredoka>Team | fredoka>7 | baloo<نجوم | fredoka>wins")]
    [InlineData("سعر 3,500$", "fredoka<$ | fredoka>3,500 | baloo<سعر")]
    [InlineData("العب الآن: Level 3 (hard)", "fredoka>Level 3 (hard) | fredoka<: | baloo<العب الآن")]
    [InlineData("השחקן Ann (3) ניצח", "fredoka<ניצח | fredoka>Ann (3) | fredoka<השחקן")]
    public void Each_script_has_its_font_and_its_direction(string text, string seen) =>
        Assert.Equal(seen.Replace(" ", ""), Seen(text).Replace(" ", ""));

    [Fact]
    public void A_mark_that_no_font_has_leaves_its_letter_alone() =>
        Assert.Equal(Lay("Zalgo").Lines[0].Runs[0].Glyphs, Lay("Z\u0338\u034Eal\u0336go").Lines[0].Runs[0].Glyphs);

    [Fact]
    public void Fonts_that_were_read_ahead_are_all_that_the_texts_need()
    {
        string[] texts = ["Nina", "레이서", "Тигр", "日本一速い", "开始第3关", "開始第3關", "สวัสดี", "सबसे", "محمد", "🏁"];
        Lay(texts[0]);
        var reading = Fonts.ReadAsync(texts);
        test.Meanwhile(() => reading.IsCompletedSuccessfully);
        var read = Fonts.Count;
        foreach (var text in texts) Lay(text);
        Assert.Equal((true, read), (read > 5, Fonts.Count));
    }

    [Fact]
    public void A_name_with_emoji_needs_no_font_for_other_signs()
    {
        var reading = Fonts.ReadAsync(["Nina 👨‍👩‍👧🏽🏎️"]);
        test.Meanwhile(() => reading.IsCompletedSuccessfully);
        Assert.Equal(2, Fonts.Count);
    }

    [Fact]
    public void Arabic_letters_join()
    {
        var joined = Lay("بب").Lines[0].Runs[0].Glyphs;
        var apart = Lay("ب ب").Lines[0].Runs[0].Glyphs;
        Assert.NotEqual(apart[0], joined[0]);
        Assert.NotEqual(joined[0], joined[1]);
    }

    [Theory]
    [InlineData("If you leave now, you lose it", 200, "If you leave|now, you lose|it")]
    [InlineData("毎日遊ぶと、コインがもらえます。", 160, "毎日遊ぶ|と、コイン|がもらえま|す。")]
    [InlineData("하트가 없어요 지금", 150, "하트가|없어요 지금")]
    [InlineData("ประเทศไทยมีรางวัลมากมาย", 150, "ประเทศไทย|มีรางวัล|มากมาย")]
    [InlineData("Incredibly", 80, "Incre|dibly")]
    [InlineData("one\n\ntwo", 500, "one||two")]
    public void Lines_end_where_the_language_allows(string text, float room, string lines) =>
        Assert.Equal(lines, string.Join("|", Lay(text, room).Lines.Select(l => string.Concat(l.Runs.OrderBy(r => r.Start).Select(r => text[r.Start..r.End])))));

    [Theory]
    [InlineData("You <b>will</b> lose <color=#FF0000>1 <size=50%>heart</color>!", "You will lose 1 heart!", "will:b 1 :#FF0000 heart:#FF0000,15")]
    [InlineData("<link=terms>Terms</link> a < b <i> <color=nonsense>", "Terms a < b <i> <color=nonsense>", "Terms:terms")]
    [InlineData("Create <sprite=0>50", "Create \uFFFC50", "\uFFFC:picture 0")]
    public void Tags_change_the_look_and_anything_else_is_text(string source, string text, string looks)
    {
        var tagged = new TaggedText(source, 30);
        Assert.Equal(text, tagged.Text);

        var found = "";
        for (int at = 0, end; at < text.Length; at = end)
        {
            var part = tagged[at];
            for (end = at; end < text.Length && tagged[end] == part;) end++;
            string?[] look =
            [
                part.Bold ? "b" : null, part.Color is { } c ? $"#{(int)(c.R * 255):X2}{(int)(c.G * 255):X2}{(int)(c.B * 255):X2}" : null,
                part.Size != 30 ? part.Size.ToString() : null, part.Link, part.Picture is { } p ? "picture " + p : null
            ];
            if (look.Any(l => l != null)) found += $" {text[at..end]}:{string.Join(",", look.Where(l => l != null))}";
        }
        Assert.Equal(looks, found.Trim());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_text_too_long_for_its_place_becomes_smaller(bool wraps)
    {
        var node = new Node("text", test.Root) { Size = new(200, 60) };
        var label = node.Add<Label>(l => (l.Text, l.Size, l.Wraps) = ("Unlimited hearts", 40, wraps));
        Assert.False(Fits());
        label.Shrinks = true;
        Assert.True(Fits());

        // The free space around the lines may stand out.
        bool Fits() => label.Measure() is { X: <= 200, Y: < 70 };
    }

    [Fact]
    public void A_tap_on_a_link_tells_which_and_a_tap_beside_it_does_not()
    {
        var node = new Node("text", test.Root) { Size = new(600, 50) };
        var clicked = "";
        var label = node.Add<Label>(l => { l.Text = "Read the <link=terms>terms of use</link>"; l.Align = TextAlign.Right; });
        label.LinkClicked += id => clicked += id;

        Assert.Null(label.LinkAt(new(-100, 0)));
        Assert.Equal("terms", label.LinkAt(new(250, 0)));
        test.Tap(node);
        Assert.Equal("", clicked);
        label.Align = TextAlign.Center;
        label.Text = "<link=terms>terms</link>";
        test.Tap(node);
        Assert.Equal("terms", clicked);
    }
}
