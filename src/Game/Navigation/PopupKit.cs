using System.Numerics;
using static Fennoway.Game.Kit;

namespace Fennoway.Game;

/// <summary>What popups are built of, as a part of `Kit`. Their parts are counted from the middle of the upper edge, downwards below zero; 568 is the
/// width of their content.</summary>
public static class PopupKit
{
    extension(Kit)
    {
        /// <summary>A panel with a title bar. The parts can name what the popup's code needs: `popup.name = Kit.Text("").At(0, -160)`.
        /// Lift: how far it stands above the middle of the screen.</summary>
        public static Node Popup<T>(string title, float height, Func<T, Node[]> parts, bool closes = true, float width = 672, float lift = 0)
            where T : BasePopupHandler, new()
        {
            var root = new Node(typeof(T).Name).Fill();
            root.Add<Canvas>();
            var popup = root.Add<T>();
            return Panel(root, title, height, closes ? popup.OnClickClose : null, width, lift, parts(popup));
        }

        /// <summary>The same looks for what is no popup of the game.</summary>
        public static Node Panel(Node root, string title, float height, Action? onClose, float width, float lift, params ReadOnlySpan<Node> parts)
        {
            var bar = TitleBar(title, onClose, width);
            var ground = Plate(width - 28, height - 40, Tone.Cream, 46, 12, Shade.Panel).At(0, -20);
            var panel = Box(width, height,
                ground,
                bar.flag.At(66 - width / 2, 18, Side.Top).Turned(14),
                bar.At(0, -52, Side.Top),
                new Node("Content").At(0, 0, Side.Top).Holds(parts));
            panel.Add<PopupPanel>(own => own.Ground = ground);
            root.Add<ScaleAnimation>(animation =>
            {
                (animation._root, animation._inStartScale, animation._inFadeRoot) = (panel, new Vector3(0.6f), true);
                (animation._outEndScale, animation._outDuration, animation._outFadeRoot) = (new Vector3(0.8f), 0.12f, true);
            });
            return root.Holds(Box(0, 0, panel).At(0, lift).Add<FitsScreen>(fits => fits.Width = width + 8));
        }

        /// <summary>Without a panel and without its animation: for gains and what crosses the screen. Its parts are counted from the middle of the
        /// screen.</summary>
        public static Node Open<T>(Func<T, Node[]> parts) where T : BasePopupHandler, new()
        {
            var root = new Node(typeof(T).Name).Fill();
            root.Add<Canvas>();
            var popup = root.Add<T>();
            return root.Holds(parts(popup));
        }

        /// <summary>A popup that only tells or asks something: a picture, a sentence, one or two buttons. The second choice comes first.</summary>
        public static Node Message<T>(string title, string text, Func<T, PushButton[]> buttons, Node? picture = null, bool closes = true)
            where T : BasePopupHandler, new()
        {
            const float pictureHeight = 210, line = 46;
            var textTop = picture == null ? 150 : 150 + pictureHeight;
            var textHeight = text.Split('\n').Length * line;
            var height = textTop + textHeight + 250;
            return Popup<T>(title, height, popup =>
            {
                var below = buttons(popup);
                for (var i = 0; i < below.Length; i++) below[i].At(below.Length == 1 ? 0 : i == 0 ? -146 : 136, 130 - height);
                Node[] all = [Text(text).At(0, -textTop - textHeight / 2), .. below];
                return picture == null ? all : [picture.At(0, -140 - pictureHeight / 2), .. all];
            }, closes);
        }

        /// <summary>The theme of a level is set by `SetTheme`.</summary>
        public static PopupTitleHolder TitleBar(string title, Action? onClose, float width = 672)
        {
            var bar = Plate(width, 104, Tone.Blue, 36, 9, Shade.Near).Named("Title Bar");
            var holder = bar.Node.Add<PopupTitleHolder>();
            // The themes' pictures are made for one width.
            bar.Slices = (48, 0, 48, 0);
            holder.bg = bar;
            holder.flag = Art("flag", 1, Shade.Near).Scaled(0.92f);
            holder.title = Bright(title, 54, Tone.Blue.Line, room: width - (onClose == null ? 92 : 230)).At(0, 5);
            holder.hardBadge = HardBadge().At(0, 8, Side.Top);
            holder.hardBadge.Active = false;
            bar.Holds(holder.title, holder.hardBadge);
            if (onClose != null) bar.Holds(CloseButton(holder, onClose));
            return holder;
        }

        static PushButton CloseButton(PopupTitleHolder holder, Action onClose)
        {
            var button = Tool("close", onClose).At(-54, 4, Side.Right);
            holder.closeButton = button.Face;
            return button;
        }
    }
}
