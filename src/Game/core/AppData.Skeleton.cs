/*
 * Declares signatures for sound, saves, events, helpers, drawing and notices, so that callers
 * compile against fixed names, overloads and null annotations. Each body only throws
 * NotImplementedException: no argument is read, no state changes, and no result comes back, not
 * even false or null. Overloads don't forward to one another, so giving one a body leaves its
 * siblings throwing. C# allows a single declaration per name and parameter types across a partial
 * class, so a body written elsewhere has to replace the line here, not join it.
 */
namespace main;

// What the other files of AppData take over one by one.
public partial class AppData
{

    // Sound, money, seasons
    public long AddMoney(int add) => throw new NotImplementedException();
    public long SubMoney(int sub) => throw new NotImplementedException();
    public int GetSeason(int month) => throw new NotImplementedException();
    public void PlayBgm(int bgm) => throw new NotImplementedException();
    public void StopAllBgm() => throw new NotImplementedException();
    public void PlaySe(int se) => throw new NotImplementedException();
    public void StopSe(int se) => throw new NotImplementedException();
    public void PriPlaySe_downBgmVolume(int se) => throw new NotImplementedException();
    public void SetBgmVolume() => throw new NotImplementedException();
    public void PlayJingle(int jingle) => throw new NotImplementedException();
    public int GetMainBGM() => throw new NotImplementedException();
    /// <summary>
    /// The text may be null, but the id is a plain int and has to be given.
    /// </summary>
    public bool ShowNews(int id, string? arg) => throw new NotImplementedException();
    public long GetHighScore() => throw new NotImplementedException();
    public void SetHighScore(long score) => throw new NotImplementedException();
    public long GetNetHighScore() => throw new NotImplementedException();
    /// <summary>
    /// The score setters take long like the getters beside them, so a score can go from one to the
    /// other without a cast.
    /// </summary>
    public void SetNetHighScore(long score) => throw new NotImplementedException();
    public long GetMoneyHighScore() => throw new NotImplementedException();
    public void SetMoneyHighScore(long score) => throw new NotImplementedException();
    public long GettMoneyNetHighScore() => throw new NotImplementedException();
    /// <summary>
    /// The doubled t is part of the name, here and in the getter above; a rename has to change the
    /// callers in the same step.
    /// </summary>
    public void SettMoneyNetHighScore(long score) => throw new NotImplementedException();

    // Saves
    public void InitSystemSaveData() => throw new NotImplementedException();
    public bool LoadSystem() => throw new NotImplementedException();
    public void SaveSystem() => throw new NotImplementedException();
    public void NewGame(int slot, string name) => throw new NotImplementedException();
    public void SaveGame() => throw new NotImplementedException();
    /// <summary>
    /// The flag has no default value, so SaveGame() and SaveGame(false) bind to two separate
    /// methods, and a body for one doesn't serve calls to the other.
    /// </summary>
    public void SaveGame(bool auto) => throw new NotImplementedException();
    public void LoadGame(int slot) => throw new NotImplementedException();
    public void LoadGame(int slot, bool auto) => throw new NotImplementedException();

    // Events
    public SubForm? ExecEvent(int id, string? arg) => throw new NotImplementedException();
    /// <summary>
    /// A null third argument still selects this overload; only leaving the argument out selects the
    /// shorter one.
    /// </summary>
    public SubForm? ExecEvent(int id, string? arg, SubForm? form) => throw new NotImplementedException();
    public SubForm? ExecuteScript(int[][]? script, bool popup, string? arg, int line) => throw new NotImplementedException();
    /// <summary>
    /// The script may be null here, unlike the single line taken by the int[] overloads below. It
    /// is an array of int arrays, so one line has to be wrapped before it fits.
    /// </summary>
    public SubForm? ExecuteScript(int[][]? script, bool popup, string? arg, int line, SubForm? form) => throw new NotImplementedException();
    public SubForm? ExecuteScript(int[] line, bool popup, string? arg) => throw new NotImplementedException();
    /// <summary>
    /// With four arguments the last one picks the overload even when the first is null: an int
    /// selects the int[][] version, while a SubForm or null selects this one. With three arguments
    /// only the int[] version fits.
    /// </summary>
    public SubForm? ExecuteScript(int[] line, bool popup, string? arg, SubForm? form) => throw new NotImplementedException();
    public int GetDelayId(int[][] script) => throw new NotImplementedException();
    /// <summary>
    /// The result may be null. ExecuteScript accepts that as it is, but CheckTermScript and
    /// GetDelayId declare their script as not null, so check before passing it on to them.
    /// </summary>
    public int[][]? GetDelayScript(int delayId) => throw new NotImplementedException();
    public bool CheckTermScript(int[][] script) => throw new NotImplementedException();
    /// <summary>
    /// A bare null fits both overloads equally well and doesn't compile; the caller needs a typed
    /// variable or a cast.
    /// </summary>
    public bool CheckTermScript(int[] line) => throw new NotImplementedException();
    public bool CheckAlreadyEvent(int id) => throw new NotImplementedException();
    public void Push(FormBase form) => throw new NotImplementedException();
    public static void SerializeScripts(OutputStream stream, Vector<int[]> scripts) => throw new NotImplementedException();
    /// <summary>
    /// Static like its counterpart above, so neither can reach the instance: whatever they need has
    /// to come through the stream and the vector.
    /// </summary>
    public static Vector<int[]> DeserializeScripts(InputStream stream) => throw new NotImplementedException();
    public void UpdatePassiveScript() => throw new NotImplementedException();

    // Helpers
    public bool IsPushSoftLabel(int label) => throw new NotImplementedException();
    /// <summary>
    /// The second int is a key, not another label; since both are ints, the compiler doesn't notice
    /// swapped arguments.
    /// </summary>
    public bool IsPushSoftLabel(int label, int key) => throw new NotImplementedException();
    public static int Clamp(int val, int min, int max) => throw new NotImplementedException();
    public static float Clamp(float val, float min, float max) => throw new NotImplementedException();
    /// <summary>
    /// Mixed arguments pick the overload by widening. Clamp(5, 0, 10) is int, Clamp(5, 0, 10L) is
    /// long because long is preferred to float when both fit, and Clamp(5, 0, 1.5f) is float. A
    /// long result needs a cast before it goes into an int.
    /// </summary>
    public static long Clamp(long val, long min, long max) => throw new NotImplementedException();
    public static int ClampMin(int val, int min) => throw new NotImplementedException();
    /// <summary>
    /// The one-sided versions exist for int and long only; a float argument doesn't compile, since
    /// float has no implicit conversion to either.
    /// </summary>
    public static long ClampMin(long val, long min) => throw new NotImplementedException();
    public static int ClampMax(int val, int max) => throw new NotImplementedException();
    public static long ClampMax(long val, long max) => throw new NotImplementedException();
    public int GetTime() => throw new NotImplementedException();
    /// <summary>
    /// Both ints must be given together; there is no version that takes the week alone.
    /// </summary>
    public int GetTime(int week, int time) => throw new NotImplementedException();
    public bool CheckNightTime() => throw new NotImplementedException();
    public bool CheckNightTime(int time) => throw new NotImplementedException();
    public bool CheckSleepingTime(int time) => throw new NotImplementedException();
    public static int[] GetIntArray(string src) => throw new NotImplementedException();
    /// <summary>
    /// Returns an array of separate rows, which the type allows to differ in length, so use each
    /// row's own Length. It has the shape that the int[][] overloads of ExecuteScript take.
    /// </summary>
    public static int[][] GetInt2Array(string src) => throw new NotImplementedException();
    /// <summary>
    /// The list may be null here, while Sort below declares its list as not null.
    /// </summary>
    public static int SearchInteger(int[]? list, int key) => throw new NotImplementedException();
    /// <summary>
    /// Returns nothing, so a caller can see an effect only in the array it passed in.
    /// </summary>
    public static void Sort(int[] list) => throw new NotImplementedException();
    /// <summary>
    /// Both the returned array and its elements may be null, although the input allows neither.
    /// Callers need two checks: one on the result and one on each entry.
    /// </summary>
    public BaseData?[]? AdjustDataList(BaseData[] list, int kind) => throw new NotImplementedException();
    public int[] RotatePoint(int x, int y, int dir) => throw new NotImplementedException();
    public bool RemoveAllMenuForms() => throw new NotImplementedException();
    public bool PopAllSubForms() => throw new NotImplementedException();

    // Windows and boxes
    public void DrawWindow(Graphics g, int GWidth, int GHeight, int GTop, string? T_S) => throw new NotImplementedException();
    /// <summary>
    /// The last argument is an int in spite of its name, so true or false doesn't compile. The
    /// title may be null in both versions.
    /// </summary>
    public void DrawWindow(Graphics g, int GWidth, int GHeight, int GTop, string? T_S, int center) => throw new NotImplementedException();
    public void DrawBox(Graphics g, int BoxX1, int BoxY1, int BoxX2, int BoxY2) => throw new NotImplementedException();
    public void DrawBox(Graphics g, int BoxX1, int BoxY1, int BoxX2, int BoxY2, int head) => throw new NotImplementedException();
    /// <summary>
    /// Takes the same parameters as the longer DrawBox, so only the name separates the two and a
    /// mistyped call still compiles.
    /// </summary>
    public void DrawBox2(Graphics g, int BoxX1, int BoxY1, int BoxX2, int BoxY2, int head) => throw new NotImplementedException();
    public void DrawArcRect(Graphics g, int x, int y, int w, int h, int r) => throw new NotImplementedException();
    public void FillArcRect(Graphics g, int x, int y, int w, int h, int r) => throw new NotImplementedException();
    /// <summary>
    /// Eleven ints follow g, so the compiler can't catch a swap. The radius comes before the first
    /// colour, and each colour takes three ints.
    /// </summary>
    public void DrawFillArcRect(Graphics g, int x, int y, int w, int h, int r, int r0, int g0, int b0, int r1, int g1, int b1) => throw new NotImplementedException();
    public void Draw3DBox(Graphics g, int offset_x, int offset_y, int width, int height, int[][] colors) => throw new NotImplementedException();
    /// <summary>
    /// Takes floats, so int coordinates widen without a cast; being static, it is called on the
    /// class and not on an instance.
    /// </summary>
    public static void DrawRect3(Graphics g, float x, float y, float width, float height) => throw new NotImplementedException();
    public bool IsTopForm(FormBase formBase) => throw new NotImplementedException();

    // Sheets
    public int DrawSeb(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int w1000, int h1000) => throw new NotImplementedException();
    /// <summary>
    /// The number of arguments separates the DrawSeb overloads: six, seven, eight or ten. There are
    /// no default values here, so the two maximum sizes must both be given or both be left out.
    /// </summary>
    public int DrawSeb(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int w1000, int h1000, int maxWidth, int maxHeight) => throw new NotImplementedException();
    /// <summary>
    /// The only DrawSeb that takes a single picture, which may be null. The others take an array,
    /// and neither type converts to the other.
    /// </summary>
    public void DrawSeb(Graphics g, int x, int y, Seb? seb, Image? img, int frame) => throw new NotImplementedException();
    public void DrawSeb(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int ucnt) => throw new NotImplementedException();
    /// <summary>
    /// Has the same parameter types as the DrawSeb with ucnt, so the V in the name is all that
    /// tells the two apart.
    /// </summary>
    public void DrawSebV(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int vcnt) => throw new NotImplementedException();
    public void DrawSebScale(Graphics g, int x, int y, Seb? seb, int frame, int width, int height) => throw new NotImplementedException();
    /// <summary>
    /// The order differs from the shorter overload: width and height stand before the sheet here,
    /// but after the frame there. Adding arguments to an existing call therefore means moving those
    /// two as well.
    /// </summary>
    public void DrawSebScale(Graphics g, int x, int y, int width, int height, Seb? seb, int frame, int sx, int sy, int swidth, int sheight) => throw new NotImplementedException();
    /// <summary>
    /// The pictures come last, after the frame, whereas DrawSeb and DrawSebV take them before it.
    /// </summary>
    public void DrawSebReverse(Graphics g, int x, int y, Seb? seb, int frame, Image?[] imgs) => throw new NotImplementedException();
    public int[] GetBRectSeb(Seb seb, int x, int y, int frame) => throw new NotImplementedException();
    public static bool ColRect(int x, int y, int left, int top, int right, int bottom) => throw new NotImplementedException();
    public static bool ColRect(int left1, int top1, int right1, int bottom1, int left2, int top2, int right2, int bottom2) => throw new NotImplementedException();
    /// <summary>
    /// A single float among the eight arguments selects this overload for all of them, and the ints
    /// widen. The six-argument version that takes one point has no float counterpart.
    /// </summary>
    public static bool ColRect(float left1, float top1, float right1, float bottom1, float left2, float top2, float right2, float bottom2) => throw new NotImplementedException();
    /// <summary>
    /// Static, so the time to test must be passed in; CheckNightTime, by contrast, also has a
    /// version without arguments.
    /// </summary>
    public static bool CheckTimeZone(int time, int start, int end) => throw new NotImplementedException();
    public void DrawOutline(Graphics g, int x, int y, Seb seb, Image?[] images, int frame, int lineWidth, int color) => throw new NotImplementedException();
    /// <summary>
    /// Works on one picture with an explicit source rectangle, where the version above takes a
    /// sheet, its pictures and a frame.
    /// </summary>
    public void DrawOutline(Graphics g, int x, int y, Image img, int u, int v, int w, int h, int lineWidth, int color) => throw new NotImplementedException();
    public void DrawMeter(Graphics g, int x, int y, int value, int max, int scaleNum, bool reverse, int anchor) => throw new NotImplementedException();
    public void DrawMeter(Graphics g, int x, int y, int value, int max, int scaleNum, bool reverse, int anchor, int height) => throw new NotImplementedException();
    public int[] DrawCommand(Graphics g, string str, int x, int y, int anchor, bool active, int margin, bool cursor, FormBase? form, int frame) => throw new NotImplementedException();
    /// <summary>
    /// Both versions have ten parameters, so types decide: after y, this one expects two ints and
    /// then a bool, the other an int and then a bool. Changing a call from one to the other means
    /// adding w before the anchor and dropping the margin.
    /// </summary>
    public int[] DrawCommand(Graphics g, string str, int x, int y, int w, int anchor, bool active, bool cursor, FormBase? form, int frame) => throw new NotImplementedException();
    public int[] GetEvenlyDivisionArea(int left, int right, int padding, int index, int max) => throw new NotImplementedException();

    // Numbers
    public static string CommaSeparate(long value) => throw new NotImplementedException();
    public void DrawNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y) => throw new NotImplementedException();
    public void DrawNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding) => throw new NotImplementedException();
    public void DrawNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    /// <summary>
    /// This and the shortest version with a header both take seven arguments; the third decides, a
    /// string selecting the header version and a number this one. An int value widens to long.
    /// </summary>
    public void DrawNumImage(Graphics g, int seb, long value, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawNumImage(Graphics g, int seb, long value, int x, int y) => throw new NotImplementedException();
    /// <summary>
    /// The spelling is part of the name. It exists only in the long shape, so padding and anchor
    /// can't be left out.
    /// </summary>
    public void DrawNumImageCoommnma(Graphics g, int seb, long value, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y) => throw new NotImplementedException();
    public void DrawMoneyNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding) => throw new NotImplementedException();
    public void DrawMoneyNumImage(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImage(Graphics g, int seb, long value, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImage(Graphics g, int seb, long value, int x, int y) => throw new NotImplementedException();
    /// <summary>
    /// Unlike DrawMoneyNumImage, the G version has a single shape, with header, footer, padding and
    /// anchor all required.
    /// </summary>
    public void DrawMoneyNumImageG(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImageCoommnma(Graphics g, int seb, long value, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImage2(Graphics g, int seb, string header, long value, string footer, int x, int y) => throw new NotImplementedException();
    public void DrawMoneyNumImage2(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding) => throw new NotImplementedException();
    public void DrawMoneyNumImage2(Graphics g, int seb, string header, long value, string footer, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    /// <summary>
    /// The 2 family repeats the five shapes of DrawMoneyNumImage, so a call can switch between the
    /// families by name alone, with its arguments unchanged.
    /// </summary>
    public void DrawMoneyNumImage2(Graphics g, int seb, long value, int x, int y, int padding, int anchor) => throw new NotImplementedException();
    public void DrawMoneyNumImage2(Graphics g, int seb, long value, int x, int y) => throw new NotImplementedException();
    public void DrawMoneyIcon(Graphics g, int x, int y) => throw new NotImplementedException();
    public void DrawMoneyIconG(Graphics g, int x, int y) => throw new NotImplementedException();
    public void DrawVerticalScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();
    public void DrawHorizontallScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();
    public void DrawVerticalScroll2(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();
    public void DrawVerticalScroll3(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();
    public void DrawVerticalScrollPage(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();
    /// <summary>
    /// The scroll bar methods share one parameter list, ending in value, maximum and largeChange.
    /// All are ints, so a swap of the last three compiles unnoticed.
    /// </summary>
    public void DrawVerticalScrollPage2(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange) => throw new NotImplementedException();

    // Balloons and notices
    public void DrawFukidashi(Graphics g, int x, int y, int fukidashiId) => throw new NotImplementedException();
    public static void DrawString_NoneFukidasi(Graphics g, string str, float dx, float dy, float dw, float dh, int color, int anchor) => throw new NotImplementedException();
    /// <summary>
    /// Takes no height, unlike the plain version above: after the width come two colours. The font
    /// size and the outline quality are ints, but the outline width is a float.
    /// </summary>
    public static void DrawStringBold_NoneFukidasi(Graphics g, string str, float dx, float dy, float dw, int color1, int color2, int fontSize, int anchor, int outlineQuality, float outlineWidth) => throw new NotImplementedException();
    /// <summary>
    /// The only overload with a key, which is also what RemovePopupMessages takes. The first int
    /// after the text changes its meaning with the count: key here, wait when it stands alone,
    /// start when there are two.
    /// </summary>
    public void AddPopupMessage(int id, string msg, int key, int start, int length, int wait) => throw new NotImplementedException();
    public void AddPopupMessage(int id, string msg) => throw new NotImplementedException();
    public void AddPopupMessage(int id, string msg, int wait) => throw new NotImplementedException();
    public void AddPopupMessage(int id, string msg, int start, int length) => throw new NotImplementedException();
    public void RemovePopupMessages(int key) => throw new NotImplementedException();
    public void ClearPopupMessages() => throw new NotImplementedException();
    public void UpdatePopupMessage() => throw new NotImplementedException();
    public void DrawPopupMessage(Graphics g, int bottom) => throw new NotImplementedException();
    public void Draw_helpMessage(Graphics g, string text, int y) => throw new NotImplementedException();
}
