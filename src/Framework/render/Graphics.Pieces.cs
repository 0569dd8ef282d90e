namespace ruvod.vavoz.ui;

// Pictures that are put together from pieces.
public partial class Graphics
{
    /// <summary>All blocks of a picture.</summary>
    void DrawBlocks(Image image, float x, float y)
    {
        var (blockWidth, blockHeight, columns, rows) = image.Blocks;
        float width = blockWidth / image.BlockScale.X, height = blockHeight / image.BlockScale.Y;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                DrawScaledImage(image, x + column * width, y + row * height, width, height, column * width, row * height, width, height);
    }

    /// <summary>The sprite of exactly this rectangle, or what lies in the block of its upper left corner.</summary>
    void DrawPieces(Image image, float dx, float dy, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        int[][] pieces;
        if (image.HasSprites) (pieces, sx, sy) = (image.GetPieces(image.FindSprite(sx, sy, swidth, sheight)), 0, 0);
        else
        {
            var (blockWidth, blockHeight, _, _) = image.Blocks;
            var (scaleX, scaleY) = image.BlockScale;
            (sx, sy, swidth, sheight) = ((int)(sx * scaleX), (int)(sy * scaleY), (int)(swidth * scaleX), (int)(sheight * scaleY));
            pieces = sx < 0 || sy < 0 ? [] : image.GetPieces((int)sx / blockWidth, (int)sy / blockHeight);
            (sx, sy) = (sx % blockWidth, sy % blockHeight);
        }
        float kx = width / swidth, ky = height / sheight;
        foreach (int[] piece in pieces)
        {
            int pieceX = piece[Image.OPT_X], pieceY = piece[Image.OPT_Y];
            float left = Math.Max(sx, pieceX), right = Math.Min(sx + swidth, pieceX + piece[Image.OPT_SRCW]);
            float top = Math.Max(sy, pieceY), bottom = Math.Min(sy + sheight, pieceY + piece[Image.OPT_SRCH]);
            if (right <= left || bottom <= top) continue;
            float x = kx * ((Mirrors & FLIP_HORIZONTAL) != 0 ? sx + swidth - right : left - sx);
            float y = ky * ((Mirrors & FLIP_VERTICAL) != 0 ? sy + sheight - bottom : top - sy);
            DrawPiece(image.GetPieceImage(piece), dx, dy, x, y, kx * (right - left), ky * (bottom - top),
                piece[Image.OPT_SRCX] + left - pieceX, piece[Image.OPT_SRCY] + top - pieceY, right - left, bottom - top);
        }
    }

    /// <param name="x">From the place of the whole picture, which matrices turn around.</param>
    void DrawPiece(Image? source, float dx, float dy, float x, float y, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        source?.CheckUse();
        if (source?.Locate(out var place) is not { } texture) return;
        if (source.HasOptimize && !source.HasSprites)
        {
            // The numbers are pixels of the texture, whatever the picture counts as.
            float unitX = (float)source.Width / place.Width, unitY = (float)source.Height / place.Height;
            (sx, swidth, sy, sheight) = (sx * unitX, swidth * unitX, sy * unitY, sheight * unitY);
        }
        bool turned = CheckLocalMatrix();
        if (turned) PushMatrix(Matrix.TranslateTemporary(x, y));
        else (dx, dy) = (dx + x, dy + y);
        Picture(source, texture, place, dx, dy, width, height, sx, sy, swidth, sheight);
        if (turned) PopMatrix();
    }
}
